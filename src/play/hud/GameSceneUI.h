#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/Label.h"
#include "engine/RenderTexture.h"
#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/ui/cUIButton.h"

/// The HUD over the shop: the player's state on top, the main menu below.
class GameSceneUI : public Layer {
 public:
  static constexpr int sceneTag = 1;

  void onEnter() override;

  // Labels. Whoever changes the player's state needn't care: each is drawn anew when what it shows has changed.
  void LabelTTF();
  void LabelTTFWithGold() { LabelTTF(); }
  void LabelTTFWithCash() { LabelTTF(); }
  void LabelTTFWithExp() { notBuilt("GameSceneUI::LabelTTFWithExp"); }
  void LabelTTFWithLevel() { LabelTTF(); }
  void LabelTTFWithPopul() { notBuilt("GameSceneUI::LabelTTFWithPopul"); }
  void LabelTTFWithBmp() { notBuilt("GameSceneUI::LabelTTFWithBmp"); }
  void LabelTTFWithSocial() { LabelTTF(); }
  void SetWithStar() { notBuilt("GameSceneUI::SetWithStar"); }

  // Parts
  void showTopUI() { setVisibleAllUI(true); }
  void hideTopUI() { setVisibleAllUI(false); }
  void showTopMyUI() { notBuilt("GameSceneUI::showTopMyUI"); }
  void hideTopMyUI() { notBuilt("GameSceneUI::hideTopMyUI"); }
  void showMainUI() { notBuilt("GameSceneUI::showMainUI"); }
  void hideMainUI() { notBuilt("GameSceneUI::hideMainUI"); }
  void setVisibleAllUI(bool visible);
  void showUserPhoto() { notBuilt("GameSceneUI::showUserPhoto"); }
  void showRightSideUI() { notBuilt("GameSceneUI::showRightSideUI"); }
  void hideRightSideUI() { notBuilt("GameSceneUI::hideRightSideUI"); }
  /// A service for which the shop has furniture, but no clerk: 1 hair, 2 make-up, 3 nails.
  void showPlayInfoUI(int /*kind*/) { notBuilt("GameSceneUI::showPlayInfoUI"); }
  void showVisitCntInfoUI() { notBuilt("GameSceneUI::showVisitCntInfoUI"); }
  void showShopClassInfoUI() { notBuilt("GameSceneUI::showShopClassInfoUI"); }
  void hideXPGaugeUI() { notBuilt("GameSceneUI::hideXPGaugeUI"); }
  void hidePopulGaugeUI() { notBuilt("GameSceneUI::hidePopulGaugeUI"); }
  void ShowBpOrderState() { notBuilt("GameSceneUI::ShowBpOrderState"); }
  void addMainMenuTouchDelegate() { notBuilt("GameSceneUI::addMainMenuTouchDelegate"); }
  void removeMainMenuTouchDelegate() { notBuilt("GameSceneUI::removeMainMenuTouchDelegate"); }
  void removeTargetTouchDelegate() { notBuilt("GameSceneUI::removeTargetTouchDelegate"); }
  void hideSubUI() { notBuilt("GameSceneUI::hideSubUI"); }
  void hideSubUIAction() { notBuilt("GameSceneUI::hideSubUIAction"); }
  void hideSelDecoAction() { notBuilt("GameSceneUI::hideSelDecoAction"); }
  void hideSelLicenseAction() { notBuilt("GameSceneUI::hideSelLicenseAction"); }
  void hidePlayInfoAction() { notBuilt("GameSceneUI::hidePlayInfoAction"); }
  void showMysteryButton() { notBuilt("GameSceneUI::showMysteryButton"); }
  void createBtnFirstBuy() { notBuilt("GameSceneUI::createBtnFirstBuy"); }
  void removeBtnFirstBuy() { notBuilt("GameSceneUI::removeBtnFirstBuy"); }
  void refreshEventBtn() { notBuilt("GameSceneUI::refreshEventBtn"); }
  void hideBonusLabel() { notBuilt("GameSceneUI::hideBonusLabel"); }
  void addIcon(Node* /*icon*/) { notBuilt("GameSceneUI::addIcon"); }

  /// A tap on the shop that nobody else took closes what is open.
  void touchEnded(Point /*window*/) { notBuilt("GameSceneUI::touchEnded"); }
  using Layer::touchEnded;

  /// A shop is there: the top bar and the main buttons slide to their places.
  void startAction();

 private:
  void update();
  void updateLabels();
  void onBtnOptions();

  /// What the labels say.
  struct Shown {
    std::optional<std::string> name;
    std::optional<int64_t> gold;
    std::optional<int> cash, hearts, level, experience, beautyProducts, beautyProductLimit, star;
    std::optional<float> popularity;
  } shown_;
  Ptr<Label> line_;
  Ptr<RenderTexture> lineGlow_;
  Ptr<cUIButton> options_;  // all there is of the main menu
};
