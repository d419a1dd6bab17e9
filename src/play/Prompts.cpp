#include "src/play/Prompts.h"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/Clock.h"
#include "engine/Settings.h"
#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/FurnitureKind.h"
#include "src/app/ZupUtility.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/People.h"

namespace {

// Numbers of messages that are defined in src/features
constexpr int choosePhoto = 33;
constexpr int eventQuestion = 36;
constexpr int eventMessage = 61;

constexpr char photoKey[] = "MY_PHOTO_SAVE";
constexpr char eventKey[] = "EventSystemNoticeDate";

/// The services that hints are about. GameSceneUI::showPlayInfoUI() counts them in this order, from 1.
struct Service {
  furniture::Kind furniture;
  people::Job job;
};
constexpr std::array<Service, 3> services{{{furniture::cut, people::hairStylist},
                                           {furniture::makeup, people::makeupArtist},
                                           {furniture::nail, people::nailArtist}}};

bool needsClerk(const Service& service) {
  const Shop& shop = Shop::shown();
  return shop.areClerksLoaded && CFurnitureMng::sharedMng()->getFurnitureCount(service.furniture) > 0 &&
         std::ranges::find(shop.clerks, service.job, &Clerk::job) == shop.clerks.end();
}

bool isPlainShopInFront() { return PlayState::current().popupState == inFront::shop; }

bool isTimeForQuestions() {
  constexpr int levelForQuestions = 4;
  return player().getM_level() == levelForQuestions && isPlainShopInFront();
}

std::string recommenderKey() { return player().settingKey("RECOMMENDER_ASKED"); }

/// Whether no window, menu or lesson is open or about to open.
bool isQuiet() {
  return LevelUpManager::isShopUncovered() && !LevelUpManager::getInstance()->isAnnouncementDue() &&
         !isHudMenuOpen() && !ZupSendDataUser::isScreenWaitingForSave() &&
         !QuestBook::getInstance()->isTutorialRunning();
}

/// Call this when a window has opened by itself. Buttons then ignore taps for a moment, because the player may have
/// been about to tap something in the shop.
void ignoreTapsBriefly() {
  constexpr double reaction = 0.6;
  PlayState::current().ignoreTapsUntil = gameClock::now() + reaction;
}

/// Whether an event's notice is only a message or has a link, and where that link opens.
enum EventType { message = 0, pageOutside = 1, otherMessage = 2, pageInGame = 3 };

}  // namespace

void Prompts::onEnter() {
  constexpr int beforeAll = -1000;
  timers::every(0, {this, &Prompts::showQueuedPrompt});
  touches::add(this, beforeAll, false);
}

/// Every touch restarts the waiting time, so no question appears while the player is busy.
bool Prompts::touchBegan(const Touch&) {
  untouchedSeconds_ = 0;
  return false;
}

void Prompts::queuePrompt(std::function<void()> showPrompt) { queuedPrompts_.push_back(std::move(showPrompt)); }

void Prompts::showQueuedPrompt(float seconds) {
  constexpr float quietSecondsNeeded = 20, untouchedSecondsNeeded = 3;
  quietSeconds_ = isQuiet() ? quietSeconds_ + seconds : 0;
  untouchedSeconds_ += seconds;
  if (quietSeconds_ < quietSecondsNeeded || untouchedSeconds_ < untouchedSecondsNeeded || queuedPrompts_.empty())
    return;
  quietSeconds_ = 0;
  const auto showPrompt = std::move(queuedPrompts_.front());
  queuedPrompts_.erase(queuedPrompts_.begin());
  showPrompt();
  ignoreTapsBriefly();
}

void Prompts::schedulePlayerInfo() { timers::every(3, {this, &Prompts::RunPlayerInfo}); }

void Prompts::unschedulePlayerInfo() { timers::stop({this, &Prompts::RunPlayerInfo}); }

void Prompts::RunPlayerInfo() {
  const PlayState& now = PlayState::current();
  if (!isPlainShopInFront() || now.isStaffHintShown || now.isInteriorMode || now.isVisitingFriend ||
      QuestBook::getInstance()->IsTutorialQuest())
    return;
  constexpr int count = services.size();
  const int first = std::exchange(nextService_, (nextService_ + 1) % count);
  for (int i = first; i < first + count; ++i) {
    if (!needsClerk(services[i % count])) continue;
    nextService_ = (i + 1) % count;
    return callIfOpen(&GameSceneUI::showPlayInfoUI, i % count + 1);
  }
}

void Prompts::PhotoAddCheck() {
  if (isPhotoPromptQueued_ || !isTimeForQuestions()) return;
  isPhotoPromptQueued_ = true;
  queuePrompt([] {
    if (!settings::getBool(photoKey)) PopupXmlOneButton::open(choosePhoto);
  });
}

void Prompts::SavePhotoState() {
  isPhotoPromptQueued_ = true;
  settings::setBool(photoKey, true);
  settings::flush();
}

/// Asks once after each start of play, until the player has answered.
void Prompts::RecommendCheck() {
  if (isRecommenderPromptQueued_ || !isTimeForQuestions()) return;
  isRecommenderPromptQueued_ = true;
  if (!settings::getBool(recommenderKey())) queuePrompt([] { Screen::open(inFront::recommender); });
}

void Prompts::noteRecommenderAnswered() {
  settings::setBool(recommenderKey(), true);
  settings::flush();
}

void Prompts::setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link,
                                  int type) {
  PlayState& now = PlayState::current();
  const std::string answered = settings::getText(eventKey);
  if (answered.empty()) {
    now.isEventAlertDue = true;
  } else {
    constexpr int hoursBetweenNotices = 7;
    now.isEventAlertDue =
        ZupUtility::calcDateTimeInterval(answered, player().serverTime) / 3600 >= hoursBetweenNotices;
    if (now.isEventAlertDue) isEventAlertShown_ = false;
  }
  if (now.isEventAlertDue) now.eventAlert = {title, text, link, type};
}

void Prompts::showEventSystemAlert() {
  const PlayState& now = PlayState::current();
  if (!now.isEventAlertDue || std::exchange(isEventAlertShown_, true)) return;
  switch (now.eventAlert.type) {
    case pageOutside:
    case pageInGame: PopupTwoButton::open(eventQuestion); break;
    case message:
    case otherMessage: PopupManager::sharedManager()->pushPopupOneButton(eventMessage); break;
    default: return;
  }
  ignoreTapsBriefly();
}

void Prompts::alertView(int button) {
  const auto& [title, text, link, type] = PlayState::current().eventAlert;
  if (button != 0 || (type != pageOutside && type != pageInGame)) return;
  noteEventAnswered();
  if (link.empty()) return;
  if (type == pageInGame) platform().openEventUrl(link, true);
  else platform().openUrl(link);
}

void Prompts::noteEventAnswered() {
  settings::setText(eventKey, player().serverTime);
  settings::flush();
}
