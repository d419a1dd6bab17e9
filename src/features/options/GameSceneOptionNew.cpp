#include "src/features/options/GameSceneOptionNew.h"

#include <algorithm>
#include <utility>

#include "engine/Settings.h"
#include "src/app/BuildSettings.h"
#include "src/app/groupDigits.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/options/OptionSwitch.h"
#include "src/features/options/ZupSendDataPush.h"
#include "src/features/options/optionMessages.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

constexpr Color grey{213, 213, 213};

/// The options in the order of optionRows. Those from `serviceDone` on are for push notifications, in the order of
/// the player's pushOptions. The last one allows notifications in general, but its switch doesn't change the other
/// switches.
enum Option { music, effects, serviceDone, beautyProducts, partTimeJobRequests, notificationsInGeneral };

struct OptionRow {
  const char* caption;
  Point captionPosition;
  Point switchPosition;
  const char* key;  // the setting in which the option is saved; null if only the server has it
};

constexpr OptionRow optionRows[] = {{"배경 음악", {20, 221}, {170, 227}, "OPTION_BGM"},
                                    {"효과 음악", {260, 221}, {395, 227}, "OPTION_SOUND_EFFECT"},
                                    {"서비스 완료", {20, 135}, {170, 142}, "OPTION_S_V_MSG"},
                                    {"미용 재료", {258, 135}, {395, 142}, "OPTION_B_M_MSG"},
                                    {"알바 신청", {20, 85}, {170, 90}, "OPTION_T_R_MSG"},
                                    {"메세지 수신", {258, 85}, {395, 90}, nullptr}};

constexpr int musicIndex = 0;                                     // there is only one piece of music
constexpr int notificationsWanted = 0, notificationsRefused = 1;  // values in the player's pushOptions
constexpr int zAboveBackground = 6, zAboveAll = 1000;

bool isOptionOn(int option) {
  return option < serviceDone ? settings::getBool(optionRows[option].key)
                              : player().pushOptions[option - serviceDone] == notificationsWanted;
}

const Screen optionsScreen({.state = inFront::options,
                            .opensFrom = Screen::ownShop,
                            .coversShop = true,
                            .open = [](auto&) { Screen::show<GameSceneOptionNew>(); }});

}  // namespace

GameSceneOptionNew::GameSceneOptionNew() : shownPushOptions_(player().pushOptions) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/Sub_Option.xml");
  addSwitches();
  addTexts();
  // Asks how often the player has posted on the messenger today. The number is limited, and the player can take and
  // post a picture of the shop from here.
  ZupSendDataSocial::callGetPirkoStoryCnt();
}

void GameSceneOptionNew::createControl(const SpriteResource& element) {
  addControl<GameSceneOptionNew>(element, {{"btn_close", &GameSceneOptionNew::onBtnX},
                                           {"btn_cafe", &GameSceneOptionNew::onBtnCafe},
                                           {"btn_shot", &GameSceneOptionNew::onBtnScreenShot},
                                           {"btn_account", &GameSceneOptionNew::onBtnAccount},
                                           {"btn_reset", &GameSceneOptionNew::onBtnInitInfo}});
}

void GameSceneOptionNew::addSwitches() {
  for (const OptionRow& row : optionRows) {
    addText(row.caption, 12, grey, row.captionPosition, {0, 0}, zAboveBackground);
    auto* button = new OptionSwitch(isOptionOn(static_cast<int>(switches_.size())));
    button->setPosition(row.switchPosition);
    button->setCallback({this, &GameSceneOptionNew::onBtnControl});
    addButton(button, zAboveBackground);
    switches_.push_back(button);
  }
}

void GameSceneOptionNew::addTexts() {
  addHeading("옵 션  설 정");
  using fonts::Align;
  constexpr Color moneyGrey{214, 214, 214};
  createDefaultTTF(groupDigits(player().getM_gold()), {120, 10}, Align::right, {785, 597}, 10, moneyGrey);
  createDefaultTTF(groupDigits(player().getM_cash()), {70, 10}, Align::right, {877, 597}, 10, moneyGrey);
  addText("Version " + platform().getClientVersion(), 11, {121, 120, 120}, {160, 300}, {0.5f, 0.5f}, zAboveAll);
}

void GameSceneOptionNew::onBtnControl(ZupSpriteTouch* button) {
  const auto tappedSwitch = std::ranges::find(switches_, button);
  const auto option = static_cast<Option>(tappedSwitch - switches_.begin());
  const bool isNowOn = !(*tappedSwitch)->isOn();
  (*tappedSwitch)->setOn(isNowOn);
  // The sound is played before the new setting is saved. Otherwise the player wouldn't hear it when switching the
  // effects off. The switch for the music has a sound of its own.
  playEffect(option == music ? ZupSoundManager::openedOrClosed : ZupSoundManager::click);
  if (optionRows[option].key) {
    settings::setBool(optionRows[option].key, isNowOn);
    settings::flush();
  }
  if (option == music && isNowOn) ZupSoundManager::sharedData()->PlaySoundBGM_Idx(musicIndex, /*loop=*/true);
  if (option == music && !isNowOn) ZupSoundManager::sharedData()->StopSoundBGM();
  if (option == notificationsInGeneral && isNowOn)
    PopupXmlOneButton::openWithText(optionMessages::notificationsAllowed, "설정 변경후에도 메시지가 안오는 경우 ",
                                    "피르코톡 설정상태를 확인해 보세요.");
}

void GameSceneOptionNew::saveNotificationOptions() {
  const auto oldOptions = player().pushOptions;
  // Only what the player has changed here is taken over, because the server's options may have arrived meanwhile.
  for (size_t i = 0; i < oldOptions.size(); ++i) {
    const int chosen = switches_[serviceDone + i]->isOn() ? notificationsWanted : notificationsRefused;
    if (std::exchange(shownPushOptions_[i], chosen) != chosen) player().pushOptions[i] = chosen;
  }
  if (player().pushOptions != oldOptions) ZupSendDataUser::callSetPushToken();  // sends the options, not a token
}

void GameSceneOptionNew::onBtnX() {
  saveNotificationOptions();
  BackToGamePlay();
  playEffect(ZupSoundManager::openedOrClosed);
}

void GameSceneOptionNew::onBtnCafe() { platform().openUrl(buildSettings().communityPage); }

void GameSceneOptionNew::onBtnScreenShot() {
  onBtnX();
  Screen::open(inFront::screenshot);
}

void GameSceneOptionNew::onBtnAccount() {
  saveNotificationOptions();  // the player may sign out there and not return to this screen
  PopupXmlOneButton::open(optionMessages::account);
}

void GameSceneOptionNew::onBtnInitInfo() {
  ZupSendDataUser::callSaveActivityToServer();  // saves what the player has earned
  const std::string guestId = platform().GetSocialGuestID();
  // Removes all settings except those for which the function below returns true. These belong to a player, such as
  // earnings that the server doesn't know yet. Names that begin with "SA" are earnings that older versions have
  // saved.
  settings::removeAll(
      [](const std::string& key) { return ZupGameData::isPlayerSettingKey(key) || key.starts_with("SA"); });
  platform().SetSocialGuestID(guestId);  // without this id, a guest can't return to the shop
  platform().saveFirstPlay();            // the player stays signed in
  for (const Option sound : {music, effects}) switches_[sound]->setOn(isOptionOn(sound));
  ZupSoundManager::sharedData()->StopSoundBGM();
  PopupXmlOneButton::open(optionMessages::settingsReset);
}
