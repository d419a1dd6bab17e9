#include <filesystem>
#include <iostream>

#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Sprite.h"
#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/cZupPlistManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/staff/hiring/PopupNotice.h"
#include "src/launch/MenuScene.h"
#include "src/launch/QDPopupServerErr.h"
#include "src/platform/cPatchManager.h"
#include "src/play/GameScene.h"
#include "src/ui/Screen.h"
#include "tests/Stage.h"
#include "tests/everyMessage.h"

/// Shows every state of the title, then the options, the news and every message of the game over an empty shop, and
/// keeps a picture of each.
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "gallery";
  std::filesystem::create_directories(folder);
  Stage stage(Stage::Show::emptyScene);
  const std::string samples = SAMPLE_RESOURCES, resources = files::onDisk(PATH_ANDROID_RESOURCE_NOS);
  constexpr auto everything = std::filesystem::copy_options::recursive;
  std::filesystem::create_directories(resources);
  std::filesystem::copy(samples + "/patch_new", resources, everything);
  std::filesystem::copy(samples + "/patch", resources + "/patch", everything);
  const auto number = [](int kind) { return (kind < 10 ? "0" : "") + std::to_string(kind); };

  ZupGameData::sharedData()->clientInfo[1] = "더 예쁜 모습으로 만나요!\n오늘 오후 6시에 문을 열어요.";
  using Title = MenuScene;
  for (const int state :
       {Title::eMENU_UI_LOGIN, Title::eMENU_UI_VERSION_CHECK, Title::eMENU_UI_DOWNLOAD, Title::eMENU_UI_PATCH_DONE,
        Title::eMENU_POPUP_SERVER_INSPECTION, Title::eMENU_POPUP_SERVICE_CHECK, Title::eMENU_POPUP_NETWORK_ERROR,
        Title::eMENU_POPUP_NEW_CLIENT_VERSION, Title::eMENU_POPUP_NEW_CLIENT_VERSION_EXIST,
        Title::eMENU_POPUP_AUTH_ERROR, Title::eMENU_POPUP_PATCH_FAILED, Title::eMENU_POPUP_MEMBER_OUT,
        Title::eMENU_UI_AGREE, Title::eMENU_UI_CHECKCOUNT}) {
    auto* title = new Title;
    stage.scene().addChild(title, 0, Title::sceneTag);
    title->showUiforDRX(state);
    stage.run(0.1);
    director::picture().savePng(folder + "/title-" + number(state) + ".png");
    stage.scene().removeChild(title);
  }

  cPatchManager* patcher = cPatchManager::GetInstance();
  patcher->changeState(cPatchManager::ePatchState_Download_FileList);
  stage.waitFor([=] { return patcher->getCRC("/Notice", "notice_01.png") != 0; });  // there is no server but the list
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
  tUserProfile& profile = cFriendManager::GetInstance()->m_myProfile;
  profile.memberNo = 1234;
  profile.nickname = "반짝반짝 미용실";
  profile.gender = 1;
  profile.age = 24;
  profile.greeting = "어서 오세요! 언제나 웃는 얼굴로 맞이합니다. 새로 배운 머리도 보러 오세요. 친구도 환영해요!";
  profile.level = 23;
  profile.counts = {12, 34, 20, 3, 0};
  profile.lastVisit = "261220";
  ZupGameData::sharedData()->away = {1200, 340, 150, 20};
  auto* behind = new Sprite(ZupUtility::initTexture("intro_back-hd", "Intro/phone/"));  // shades show over it
  behind->setPosition({240, 160});
  stage.scene().addChild(behind);
  auto* play = new GameScene;
  stage.scene().addChild(play, 3, GameScene::sceneTag);
  PlayState::current().eventAlert = {"봄맞이 축제", "새 가구를 만나 보세요! 축제가 끝날 때까지 날마다 선물을 드려요.",
                                     "", 0};
  QuestBook& quests = *QuestBook::getInstance();
  quests.StartQuest({});
  for (int i = 0; i < 5; ++i) quests.quest_update(1);

  const auto show = [&](const std::string& name, const std::function<void()>& open) {
    play->setGamePopupState(inFront::shop);
    const size_t before = stage.scene().children().size() + play->children().size();
    open();
    play->setNetworkLock(false);  // nobody answers here
    if (stage.scene().children().size() + play->children().size() == before) return;
    stage.run(4);  // it has popped up, and is unwrapped and read
    director::picture().savePng(folder + "/" + name + ".png");
    PopupManager::sharedManager()->removeAllPopupWindow();
    for (const int tag :
         {inFront::options, inFront::notices, inFront::message, inFront::question, inFront::friendMessage,
          inFront::friendQuestion, inFront::guestBookDeletion, inFront::guestBookFriend, inFront::dailySaleNotice})
      play->removeChildByTag(tag);
    stage.frame();
  };
  show("options", [&] { Screen::open(inFront::options); });
  show("news", [&] { Screen::open(inFront::notices); });
  for (const SampleMessage& message : everyMessage()) {
    show(message.name, message.open);
    paymentWait::end();
  }
  for (const int letters : {50, 250, 900}) {
    std::string text;
    for (int i = 0; i < letters / 25; ++i) text += "새 가구를 만나 보세요! 축제가 끝날 때까지 선물. ";
    PlayState::current().eventAlert.text = ZupGameData::sharedData()->clientInfo[1] = text;
    const std::string name = "long-" + std::to_string(letters);
    show(name + "-event", [] { PopupManager::sharedManager()->pushPopupOneButton(61); });
    show(name + "-offer", [] { PopupTwoButton::open(36); });
    show(name + "-closed", [&] { play->addChild(new QDPopupServerErr(QDPopupServerErr::inspection), 1000, 64); });
  }
  show("notice", [] { PopupNotice::open(); });
  show("network", [&] { play->addChild(new QDPopupServerErr(QDPopupServerErr::unstableNetwork), 1000, 64); });
  show("full", [&] { play->addChild(new QDPopupServerErr(QDPopupServerErr::fullStorage), 1000, 64); });
}
