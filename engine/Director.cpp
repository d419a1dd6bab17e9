#include "engine/Director.h"

#include "engine/Actions.h"
#include "engine/NodeLoading.h"
#include "engine/Scene.h"
#include "engine/Screen.h"
#include "engine/Timers.h"

namespace {

struct State {
  Ptr<Scene> runningScene;
  Ptr<Scene> nextScene;
  Ptr<Node> overlay;
  bool isPaused = false;
  bool hasEnded = false;
  double frameInterval = 1 / 60.;
};

State& state() {
  static auto& state = *new State;
  return state;
}

void switchScene(Ptr<Scene> scene) {
  // The old scene leaves first, so that its nodes can still get it from runningScene().
  if (state().runningScene) state().runningScene->leaveStage();
  state().runningScene = scene;
  if (scene) scene->enterStage();
}

void drawStage() {
  if (state().runningScene) state().runningScene->drawWithChildren(screen::canvas(), {});
  if (state().overlay) state().overlay->drawWithChildren(screen::canvas(), {});
}

}  // namespace

void director::runFirstScene(Scene* scene) { switchScene(scene); }

void director::changeSceneTo(Scene* scene) { state().nextScene = scene; }

Scene* director::runningScene() { return state().runningScene; }

void director::pause() { state().isPaused = true; }

void director::resume() { state().isPaused = false; }

void director::setOverlay(Node* overlay) { state().overlay = overlay; }

Node* director::overlay() { return state().overlay; }

bool director::isPaused() { return state().isPaused; }

void director::end() { state().hasEnded = true; }

bool director::hasEnded() { return state().hasEnded; }

void director::setFrameInterval(double seconds) { state().frameInterval = seconds; }

double director::frameInterval() { return state().frameInterval; }

Size director::windowSize() { return {480, 320}; }

Size director::windowSizeInPixels() { return windowSize() * pixelsPerPoint; }

float director::screenScaleY() { return 1; }

void director::advance(float seconds) {
  nodeLoading::advance(seconds);
  if (!state().isPaused) {
    actions::advance(seconds);
    timers::advance(seconds);
  }
  if (state().nextScene) switchScene(std::exchange(state().nextScene, nullptr));
  Ref::destroyUnheldObjects();
}

void director::draw() {
  screen::canvas().clear();
  drawStage();
  screen::present();
}

Pixels director::renderPicture() {
  screen::canvas().beginPicture(windowSize(), Canvas::Background::black);
  drawStage();
  return screen::canvas().endPicture();
}

void director::clearStage() {
  state().nextScene = nullptr;
  state().overlay = nullptr;
  switchScene(nullptr);
  Ref::destroyUnheldObjects();
}
