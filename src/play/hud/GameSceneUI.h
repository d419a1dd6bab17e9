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
  void showTopMyUI() { notBuilt("GameSceneUI::showTopMyUI"); }
  void hideTopMyUI() { notBuilt("GameSceneUI::hideTopMyUI"); }
  void showMainUI() { notBuilt("GameSceneUI::showMainUI"); }
  void hideMainUI() { notBuilt("GameSceneUI::hideMainUI"); }
  void setVisibleAllUI(bool visible);
  void showUserPhoto() { notBuilt("GameSceneUI::showUserPhoto"); }
  void hideFriendListQuick() { notBuilt("GameSceneUI::hideFriendListQuick"); }
  void SetQuestArrow(bool /*visible*/) { notBuilt("GameSceneUI::SetQuestArrow"); }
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

  // Loading screen
  void initLoadingWithScene() { notBuilt("GameSceneUI::initLoadingWithScene"); }
  void showLoadingUI(int /*kind*/) { notBuilt("GameSceneUI::showLoadingUI"); }
  void hideLoadingUI();
  void resetLoadingGauge() { notBuilt("GameSceneUI::resetLoadingGauge"); }
  void setAniLoadingGauge(int /*from*/, int /*to*/, float /*duration*/, int /*maximum*/) {
    notBuilt("GameSceneUI::setAniLoadingGauge");
  }
  void updateLoadingGauge(int /*value*/) { notBuilt("GameSceneUI::updateLoadingGauge"); }

  // Notes and boxes
  void showTrainingPopup() { notBuilt("GameSceneUI::showTrainingPopup"); }
  void showRecommendIcon() { notBuilt("GameSceneUI::showRecommendIcon"); }
  void showVisitAlarm() { notBuilt("GameSceneUI::showVisitAlarm"); }
  void showGiftReceive(const std::vector<std::pair<std::string, std::string>>& /*gifts*/) {
    notBuilt("GameSceneUI::showGiftReceive");
  }
  void showGiftThank(const std::vector<std::array<std::string, 3>>& /*thanks*/) {
    notBuilt("GameSceneUI::showGiftThank");
  }
  void BackToGameFromFriendList(bool /*toMainScreen*/) { notBuilt("GameSceneUI::BackToGameFromFriendList"); }
  void onBtnAddFriend() { notBuilt("GameSceneUI::onBtnAddFriend"); }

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
