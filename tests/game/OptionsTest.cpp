#include "engine/Settings.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/options/GameSceneOptionNew.h"
#include "src/features/options/OptionSwitch.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "tests/Silence.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/Tables.h"

namespace {

class Options : public EmptyShop {
 protected:
  void open() {
    Screen::open(inFront::options);
    stage.run(0.5);
    ASSERT_TRUE(isOpen());
    EXPECT_NE(posts.next(stage).find("getpirkostorycnt"), std::string::npos);
    allowTouches();
  }
  bool isOpen() { return stage.find<GameSceneOptionNew>(); }
  void tap(Point point) {
    stage.tap(point);
    stage.frame();
  }

  // The buttons and switches
  static constexpr Point close{462, 304}, music{170, 227}, effects{395, 227}, materials{395, 142}, all{395, 90},
      account{298, 32}, reset{416, 32};
  /// 1 for each kind of message that the player doesn't want, otherwise 0.
  std::array<int, 4>& refusedMessages = player.pushOptions;
};

TEST_F(Options, SoundSettingsAreSavedAtOnce) {
  open();
  for (const auto& [soundSwitch, key] : {std::pair(music, "OPTION_BGM"), std::pair(effects, "OPTION_SOUND_EFFECT")})
    for (const bool isOn : {true, false, true}) {
      tap(soundSwitch);
      EXPECT_EQ(settings::getBool(key), isOn) << key;
    }
}

TEST_F(Options, SoundEffectsPlayOnlyWhenSwitchedOn) {
  constexpr int bell = 7;
  loadTable("sound.plist", {{{"SoundNum", std::to_string(bell)}, {"SoundFile", "bell"}}});
  files::write(std::string(PATH_ANDROID_RESOURCE) + "Resources/UI_Resources/Sound/bell.mp3", silence());
  open();
  for (const bool isHeard : {true, false}) {
    tap(effects);
    player.stoppableEffect = 0;
    ZupSoundManager::sharedData()->PlaySoundEffecIdx(bell, true);
    EXPECT_EQ(player.stoppableEffect != 0, isHeard);
  }
}

TEST_F(Options, ChangedMessageSettingsAreSentWhenTheScreenCloses) {
  refusedMessages = {0, 0, 1, 0};
  open();
  tap(materials);
  tap(materials);
  tap(close);
  EXPECT_FALSE(isOpen());
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  open();  // also checks that nothing was sent before
  tap(materials);
  EXPECT_EQ(refusedMessages[1], 0) << "the change must wait until the screen closes";
  tap(close);
  EXPECT_EQ(refusedMessages, (std::array{0, 1, 1, 0}));
  EXPECT_NE(posts.next(stage).find("\"data\":[0,0,1,1,0]"), std::string::npos);

  open();
  tap(materials);
  tap(account);
  EXPECT_NE(posts.next(stage).find("\"data\":[0,0,0,1,0]"), std::string::npos)
      << "the change must be sent before the account opens, because the player may sign out there";
}

TEST_F(Options, MessageSettingsFromALateReplyStay) {
  open();
  refusedMessages = {1, 0, 1, 0};  // these arrive while the screen still shows others
  tap(materials);
  tap(close);
  EXPECT_EQ(refusedMessages, (std::array{1, 1, 1, 0})) << "only the tapped switch must change";
}

TEST_F(Options, HintAppearsWhenAllMessagesAreSwitchedOn) {
  open();
  tap(all);
  EXPECT_FALSE(stage.find<PopupXmlOneButton>());
  tap(all);
  EXPECT_TRUE(stage.find<PopupXmlOneButton>());
}

TEST_F(Options, ResetKeepsTheAccount) {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->SetSocialGuestID("9001");
  platform->m_guestPlay = true;
  settings::setBool("OPTION_BGM", true);
  // Settings that belong to a player must stay, also those of other players.
  const auto keptSettings = {player.settingKey("LESSON_3_10"), std::string("SAG_8"), std::string("SAG")};
  for (const std::string& key : keptSettings) settings::setText(key, "1");
  open();
  tap(reset);
  for (const std::string& key : keptSettings) EXPECT_EQ(settings::getText(key), "1") << key;
  EXPECT_FALSE(settings::getBool("OPTION_BGM"));
  EXPECT_FALSE(stage.find<OptionSwitch>()->isOn()) << "the switch must show the new value";
  EXPECT_EQ(platform->GetSocialGuestID(), "9001");
  EXPECT_TRUE(platform->LoadLoginData() && platform->m_guestPlay);
}

}  // namespace
