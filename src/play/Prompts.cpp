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
constexpr int photoMessage = 33;
constexpr int eventQuestion = 36;
constexpr int eventMessage = 61;

constexpr char eventAnswerTimeKey[] = "EventSystemNoticeDate";  // in the settings

/// The services for which the game recommends a clerk. GameSceneUI::showPlayInfoUI() numbers them in this order, from
/// 1.
struct Service {
  furniture::Kind furniture;
  people::Job job;
};
constexpr std::array<Service, 3> services{{{furniture::cut, people::hairStylist},
                                           {furniture::makeup, people::makeupArtist},
                                           {furniture::nail, people::nailArtist}}};

/// Whether the shop has furniture for this service, but no clerk.
bool needsClerk(const Service& service) {
  const Shop& shop = Shop::shown();
  return shop.areClerksLoaded && CFurnitureMng::sharedMng()->getFurnitureCount(service.furniture) > 0 &&
         std::ranges::find(shop.clerks, service.job, &Clerk::job) == shop.clerks.end();
}

bool isOnlyShopInFront() { return PlayState::current().screenInFront == inFront::shop; }

bool isTimeForQuestions() {
  constexpr int levelForQuestions = 4;
  return player().getM_level() == levelForQuestions && isOnlyShopInFront();
}

std::string photoKey() { return player().settingKey("MY_PHOTO_SAVE"); }
std::string recommenderKey() { return player().settingKey("RECOMMENDER_ASKED"); }

/// Whether no window, menu or lesson is open or about to open.
bool isQuiet() {
  return LevelUpManager::canShowNotice() && !LevelUpManager::getInstance()->isAnnouncementDue() && !isHudMenuOpen() &&
         !ZupSendDataUser::isScreenWaitingForSave() && !QuestBook::getInstance()->isTutorialRunning();
}

/// Call this when a window has opened by itself. Buttons then ignore taps for a moment, because the player may have
/// been about to tap something in the shop.
void ignoreTapsBriefly() {
  constexpr double reactionSeconds = 0.6;
  PlayState::current().ignoreTapsUntil = gameClock::now() + reactionSeconds;
}

/// Whether an event's notice opens a page, and where. The server uses two numbers, 0 and 2, for notices without a
/// page.
enum EventType { noPage = 0, pageInBrowser = 1, alsoNoPage = 2, pageInGame = 3 };

}  // namespace

void Prompts::onEnter() {
  constexpr int beforeAllOthers = -1000;
  timers::callEvery(timers::eachFrame, {this, &Prompts::showPromptIfQuiet});
  touches::addHandler(this, beforeAllOthers, /*swallows=*/false);
}

/// Every touch restarts the waiting time, so no prompt appears while the player is busy.
bool Prompts::touchBegan(const Touch&) {
  secondsSinceTouch_ = 0;
  return false;
}

void Prompts::queuePrompt(std::function<void()> showPrompt) { queuedPrompts_.push_back(std::move(showPrompt)); }

void Prompts::showPromptIfQuiet(float seconds) {
  constexpr float quietSecondsNeeded = 20, untouchedSecondsNeeded = 3;
  quietSeconds_ = isQuiet() ? quietSeconds_ + seconds : 0;
  secondsSinceTouch_ += seconds;
  if (quietSeconds_ < quietSecondsNeeded || secondsSinceTouch_ < untouchedSecondsNeeded || queuedPrompts_.empty())
    return;
  quietSeconds_ = 0;
  const auto showPrompt = std::move(queuedPrompts_.front());
  queuedPrompts_.erase(queuedPrompts_.begin());
  showPrompt();
  ignoreTapsBriefly();
}

void Prompts::schedulePlayerInfo() {
  constexpr float secondsBetweenChecks = 3;
  timers::callEvery(secondsBetweenChecks, {this, &Prompts::RunPlayerInfo});
}

void Prompts::unschedulePlayerInfo() { timers::stop({this, &Prompts::RunPlayerInfo}); }

void Prompts::RunPlayerInfo() {
  const PlayState& playState = PlayState::current();
  if (!isOnlyShopInFront() || playState.isStaffHintShown || playState.isFurnishingShop ||
      playState.isVisitingFriend || QuestBook::getInstance()->IsTutorialQuest())
    return;
  constexpr int serviceCount = services.size();
  const int firstService = std::exchange(nextServiceIndex_, (nextServiceIndex_ + 1) % serviceCount);
  for (int i = firstService; i < firstService + serviceCount; ++i) {
    if (!needsClerk(services[i % serviceCount])) continue;
    nextServiceIndex_ = (i + 1) % serviceCount;
    return callIfOpen(&GameSceneUI::showPlayInfoUI, i % serviceCount + 1);
  }
}

void Prompts::PhotoAddCheck() {
  if (skipsPhotoPrompt_ || !isTimeForQuestions()) return;
  skipsPhotoPrompt_ = true;
  queuePrompt([] {
    if (!settings::getBool(photoKey())) PopupXmlOneButton::open(photoMessage);
  });
}

void Prompts::SavePhotoState() {
  skipsPhotoPrompt_ = true;
  settings::setBool(photoKey(), true);
  settings::flush();
}

/// The question appears again after each start of play until the player has answered it.
void Prompts::RecommendCheck() {
  if (isRecommenderPromptQueued_ || !isTimeForQuestions()) return;
  isRecommenderPromptQueued_ = true;
  if (!settings::getBool(recommenderKey())) queuePrompt([] { Screen::open(inFront::recommender); });
}

void Prompts::rememberRecommenderAnswered() {
  settings::setBool(recommenderKey(), true);
  settings::flush();
}

void Prompts::setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link,
                                  int type) {
  PlayState& playState = PlayState::current();
  const std::string lastAnswerTime = settings::getText(eventAnswerTimeKey);
  if (lastAnswerTime.empty()) {
    playState.isEventAlertDue = true;
  } else {
    constexpr int hoursBetweenNotices = 7, secondsPerHour = 3600;
    playState.isEventAlertDue =
        ZupUtility::calcDateTimeInterval(lastAnswerTime, player().serverTime) / secondsPerHour >= hoursBetweenNotices;
    // The player has answered the last notice, so a new one may appear. A notice that the player hasn't answered
    // doesn't appear again until the next start of play.
    if (playState.isEventAlertDue) isEventAlertShown_ = false;
  }
  if (playState.isEventAlertDue) playState.eventAlert = {title, text, link, type};
}

void Prompts::showEventSystemAlert() {
  const PlayState& playState = PlayState::current();
  if (!playState.isEventAlertDue || std::exchange(isEventAlertShown_, true)) return;
  switch (playState.eventAlert.type) {
    case pageInBrowser:
    case pageInGame: PopupTwoButton::open(eventQuestion); break;
    case noPage:
    case alsoNoPage: PopupManager::sharedManager()->pushPopupOneButton(eventMessage); break;
    default: return;
  }
  ignoreTapsBriefly();
}

void Prompts::alertView(int button) {
  const auto& [title, text, link, type] = PlayState::current().eventAlert;
  if (button != 0 || (type != pageInBrowser && type != pageInGame)) return;
  rememberEventAnswered();
  if (link.empty()) return;
  if (type == pageInGame) platform().openEventUrl(link, /*isInGame=*/true);
  else platform().openUrl(link);
}

void Prompts::rememberEventAnswered() {
  settings::setText(eventAnswerTimeKey, player().serverTime);
  settings::flush();
}
