#include "src/platform/MenuScene.h"

#include "src/app/NotBuilt.h"

Scene* MenuScene::scene() {
  auto* scene = new Scene;
  auto* menu = new MenuScene;
  menu->init();
  scene->addChild(menu, 0, sceneTag);
  return scene;
}

void MenuScene::init() { notBuilt("MenuScene::init"); }

void MenuScene::startRepatch() { notBuilt("MenuScene::startRepatch"); }

void MenuScene::passRepatchNotice() { notBuilt("MenuScene::passRepatchNotice"); }
