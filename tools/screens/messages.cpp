#include "engine/Sprite.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/staff/hiring/PopupNotice.h"
#include "tests/everyMessage.h"
#include "tools/screens/Gallery.h"

namespace {

/// Prepares the data that messages mention. Behind the messages there is the title's picture, so that their
/// transparent parts can be seen.
void prepareData(Gallery& gallery) {
  tUserProfile& profile = cFriendManager::GetInstance()->m_myProfile;
  profile.memberNo = 1234;
  profile.nickname = "반짝반짝 미용실";
  profile.gender = 1;
  profile.age = 24;
  profile.greeting = "어서 오세요! 언제나 웃는 얼굴로 맞이합니다. 새로 배운 머리도 보러 오세요. 친구도 환영해요!";
  profile.level = 23;
  profile.counts = {12, 34, 20, 3, 0};
  profile.lastDayPlayed = "261220";
  ZupGameData::sharedData()->earnedInBackground = {1200, 340, 150, 20};
  PlayState::current().eventAlert = {"봄맞이 축제", "새 가구를 만나 보세요! 축제가 끝날 때까지 날마다 선물을 드려요.",
                                     "", 0};
  QuestBook& quests = *QuestBook::getInstance();
  quests.StartQuest({});
  for (int i = 0; i < 5; ++i) quests.quest_update(1);
  auto* behind = new Sprite(ZupUtility::initTexture("intro_back-hd", "Intro/phone/"));
  behind->setPosition({240, 160});
  gallery.stage.scene().addChild(behind);
}

const GallerySection messages("messages", [](Gallery& gallery) {
  prepareData(gallery);
  const auto show = [&](const std::string& name, const std::function<void()>& open) {
    open();
    gallery.savePicture(name, 4);  // until it has opened and its animations have ended
    paymentWait::close();
    gallery.closeScreens();
  };
  for (const SampleMessage& message : everyMessage()) show(message.name, message.open);
  for (const int sentences : {2, 10, 36}) {
    std::string& text = PlayState::current().eventAlert.text = "";
    for (int i = 0; i < sentences; ++i) text += "새 가구를 만나 보세요! 축제가 끝날 때까지 선물. ";
    const std::string name = "long-" + std::to_string(sentences);
    show(name + "-event", [] { PopupManager::sharedManager()->pushPopupOneButton(61); });
    show(name + "-offer", [] { PopupTwoButton::open(36); });
  }
  show("notice", [] { PopupNotice::sayStaffIsFull(); });
});

}  // namespace
