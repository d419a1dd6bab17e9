#include "src/features/staff/partTime/UITraining.h"

#include <utility>

#include "src/app/Text.h"
#include "src/app/isBuiltInFriend.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/workRequests.h"
#include "src/features/staff/partTime/PopupTrainingLevelUp.h"
#include "src/features/staff/partTime/UITrainingDP.h"
#include "src/features/staff/partTime/UITrainingInvenDP.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/features/staff/partTime/jobMessages.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Adviser.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/screenHistory.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, sand{233, 199, 146}, grey{133, 133, 133};
constexpr int visibleJobs = 3, requestsPerRow = 2;
constexpr int partTimeMenu = 6;  // the tutorial's number for the button that opens this screen

const Screen jobsScreen(
    {.state = inFront::partTimeJobs,
     .opensFrom = Screen::anyShop,
     .tutorialMenu = partTimeMenu,
     .coversShop = true,
     .open = [](const Screen::Arguments& arguments) {  // a UITraining::Where, and the friend's user id
       // The countdowns of the jobs need the exact time.
       if (Screen::show<UITraining>(arguments[0], arguments[1])) ZupSendDataUser::callGetServerTime();
     }});

TrainingInven& jobInventory() { return *TrainingInven::getInstance(); }

std::vector<JobOffer> ownOffers(int sortMode) {
  LicenseSetInven& sets = *LicenseSetInven::getInstance();
  // Each job first gets a mark for the group that it belongs to. Then the list is sorted by these marks.
  for (const TrainingData* job : sets.getSetTrainList())
    LicenseSetInven::setTrainingSort(JobOffer::forOwnShop(*job).sortGroup(), *job);
  sets.setTrainingSorting(sortMode);
  std::vector<JobOffer> offers;
  for (const TrainingData* job : sets.getSetTrainList()) offers.push_back(JobOffer::forOwnShop(*job));
  return offers;
}

std::vector<JobOffer> friendsOffers(int friendId) {
  std::vector<JobOffer> offers;
  for (const InvenTrainingInfo* job : jobInventory().getListFriend())
    offers.push_back(JobOffer::forFriendsShop(*job, friendId));
  return offers;
}

}  // namespace

/// The drop-down lets the player choose which jobs come first. With `unmarked`, no group of jobs is preferred.
UITraining::UITraining(int where, int friendId)
    : UISortedScreen({{{LicenseSetInven::unmarked, "전체 알바"},
                       {LicenseSetInven::waiting, "수락 대기 알바"},
                       {LicenseSetInven::offered, "보유 알바"},
                       {LicenseSetInven::notOffered, "미보유 알바"}}}),
      where_(where),
      friendId_(friendId),
      tabs_(new UITabControl) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/training.xml");
  tabs_->initTab(0);  // only selects the tab; its list is filled after the server's reply
  addHeading("알 바 모 집");
  if (isOwnShop()) addChild(new MoneyDisplay({Money::gold, Money::cash, Money::hearts}));
  noticeLabel_ = addText("", 10, white, {24, 244}, {0, 0.5f});
  requestCountLabel_ = addText("", 10, sand, {456, 244}, {1, 0.5f});
  addChild(emptyListHint_ = new Adviser({90, 0}), zAboveScript);

  jobList_ = new UICustomAlterScroll({480, 222});
  jobList_->initScroll(visibleJobs, /*itemTotal=*/0);
  jobList_->setPosition({0, 2});
  addChild(jobList_, 1);
  sentRequestList_ = new cUITextScroll({454, 218});
  sentRequestList_->initScroll(UITrainingInvenDP::rowHeight, requestsPerRow);
  sentRequestList_->setPosition({15, 4});
  addChild(sentRequestList_, 1);
}

void UITraining::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &UITraining::BackToGamePlay});
  else if (id == "question") addHelpButton(id);
  else if (id == "btn_expand") addButton(id, {this, &UITraining::onBtnExpand}, "확장권 구매");
  else if (id == "tab_1") addTab(id, "알바 모집", 100);
  else if (id == "tab_2" && isOwnShop()) addTab(id, "내가 한 알바", 290);
  // The other elements are the drop-down, the player's money and the second tab's background. They are only needed in
  // the player's own shop.
  else if (isOwnShop()) UISortedScreen::createControl(element);
}

void UITraining::addTab(const std::string& id, const char* caption, float x) {
  // This grey caption is visible while the tab isn't selected. Its position is in the pixels of the layout script.
  createDefaultTTF(caption, {x, 526}, 10, grey);
  tabs_->addTab(createSpriteTabButton(id, caption, 11, white), {this, &UITraining::onTabChosen});
}

void UITraining::onArrived() {
  if (isOwnShop()) ZupSendDataTraining::callDataTrainingOrderList(player().userId());
  else ZupSendDataTraining::callDataMyTrainingList(ZupSendDataTraining::friendsJobs, friendId_);
}

// The lists

bool UITraining::isSentRequestsTab() const { return tabs_->currentIndex() == 1; }

void UITraining::setDPList() {
  const bool isFirstTime = !std::exchange(hasListArrived_, true);
  const float scrollPosition = jobList_->scrollPosition();
  showList();
  isFirstTime ? scrollToImportantJob() : jobList_->scrollTo(scrollPosition);
}

void UITraining::resetDPList() {
  if (hasListArrived_) setDPList();
}

void UITraining::scrollToImportantJob() {
  const auto wantedState = where_ == ownShopForRegistering ? JobOffer::canBeRegistered : JobOffer::askedFor;
  for (int i = 0; i < jobList_->itemCount(); ++i) {
    const auto* card = static_cast<const UITrainingDP*>(jobList_->getItemIdx(i));
    if (card->offer().state == wantedState) return jobList_->showColumn(i);
  }
}

void UITraining::showList() {
  if (!hasListArrived_) return;
  jobList_->resizeScroll(0);
  sentRequestList_->resizeScroll();
  jobList_->setVisible(!isSentRequestsTab());  // a visible list takes touches from the other one, even if it is empty
  sentRequestList_->setVisible(isSentRequestsTab());
  if (isSentRequestsTab()) showRequests();
  else showJobs();
  showNotice();
}

void UITraining::showJobs() {
  const auto offers = isOwnShop() ? ownOffers(sortMode()) : friendsOffers(friendId_);
  jobList_->resizeScroll(static_cast<int>(offers.size()));
  for (const JobOffer& offer : offers) {
    auto* card = new UITrainingDP(offer);
    card->setCommand({this, &UITraining::onSelectDPBox});
    card->setPosition({UITrainingDP::width * static_cast<float>(jobList_->itemCount()) + 8, 2});
    jobList_->addItem(card);
  }
}

void UITraining::showRequests() {
  for (const TrainingRequest* request : jobInventory().getSendRequestList()) {
    const int index = sentRequestList_->itemCount();
    auto* card = new UITrainingInvenDP(*request);
    card->setPosition({UITrainingInvenDP::width * static_cast<float>(index % requestsPerRow),
                       sentRequestList_->size().height -
                           UITrainingInvenDP::rowHeight * static_cast<float>(index / requestsPerRow + 1)});
    sentRequestList_->addItem(card);
  }
}

void UITraining::setTexts(const std::string& notice, const char* count, const char* hintIfEmpty) {
  constexpr float maxNoticeWidth = 290;
  noticeLabel_->setText(notice);
  uiutil::fitText(noticeLabel_, maxNoticeWidth);
  requestCountLabel_->setText(count);
  const bool isEmpty = jobList_->itemCount() + sentRequestList_->itemCount() == 0;
  emptyListHint_->say(isEmpty ? hintIfEmpty : "");
}

void UITraining::showNotice() {
  const int sent = jobInventory().getCountSendRequestList(), maxRequests = player().get_TrainingRequestMax();
  if (isSentRequestsTab()) {
    setTexts("친구에게 요청한 알바 확인", MakeStr("<알바 요청 현황> : %d / %d", sent, maxRequests),
             "친구의 샵에 놀러 가서 알바를 요청해 보세요!");
  } else if (isOwnShop()) {
    const int received = static_cast<int>(jobInventory().getReceiveRequestList().size());
    setTexts("알바 보상은 나도 받고 친구도 받아요!", MakeStr("<알바 고용 현황> : %d", received),
             "라이선스를 배우면 새로운 알바가 열려요!");
  } else {
    const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
    setTexts(owner ? shortenNameBeforeTitle(owner->strNickName) + "님의 샵에서 일해 보세요!" : "",
             MakeStr("<내 알바 요청 현황> : %d / %d", sent, maxRequests), "아직 모집하는 알바가 없어요.");
  }
}

// Reactions to taps

void UITraining::onTabChosen() {
  playEffect(ZupSoundManager::click);
  showList();
}

/// Opens the tab of the cash shop where the player can buy a higher limit for sent requests.
void UITraining::onBtnExpand() {
  constexpr int requestsTab = 4, requestsTabOnVisit = 7;  // in the cash shop
  const bool isVisit = isVisitingFriend();
  // With `requestsTabOnVisit`, Screen::open() shows the small cash shop, whose state is `friendCashShop`.
  screenHistory::suspendScreenFor(isVisit ? inFront::friendCashShop : inFront::cashShop);
  Screen::open(inFront::cashShop, {isVisit ? requestsTabOnVisit : requestsTab});
}

/// Called when the player taps the button on a job's card.
void UITraining::onSelectDPBox(cUICmdTarget* card) {
  if (PlayState::current().screenInFront != screenState) return;  // another finger has already chosen a job
  const TrainingData& job = *static_cast<UITrainingDP&>(*card).offer().job;
  if (isOwnShop()) return askToRegisterJob(job);
  chosenJobNumber_ = job.TrainningNum;
  // If a message to the friend is offered, onPopupTrainingLevelUp() is called when the message was sent or cancelled.
  if (!offerMessageToFriend()) onPopupTrainingLevelUp();
}

void UITraining::askToRegisterJob(const TrainingData& job) {
  const Price price{job.Pricetype, job.Price};
  if (price.currency < Money::nothing || price.currency > Money::hearts) return;  // a mistake in the table of jobs
  if (price.canPay()) jobMessages::askToRegister(job);
  else price.offerMoreMoney();  // tells the player that there isn't enough money
}

bool UITraining::offerMessageToFriend() {
  constexpr int daysUntilAbsent = 3, daysUntilLongAbsent = 4;
  // The message also asks the friend to come back. For `toLongAbsentFriend`, it does so more urgently.
  enum { toAbsentFriend = 3, toLongAbsentFriend = 4 };
  const Friend owner = cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(player().shownOwnerMemberNo);
  MessengerNotes& notes = *ZMPManagerAndroid::getInstance();
  // `nRelation` is 0 for friends who aren't on the messenger. `nVisitGap` is how many days ago the friend last
  // played.
  const bool canOffer = owner && !isBuiltInFriend(owner->memberNo) && owner->nRelation > 0 && !owner->bMsgBlocked &&
                        owner->nVisitGap > daysUntilAbsent && notes.m_msgStage == MessengerNotes::notOffered;
  if (!canOffer) return false;
  notes.m_msgStage = MessengerNotes::offered;
  notes.m_msgKind = owner->nVisitGap > daysUntilLongAbsent ? toLongAbsentFriend : toAbsentFriend;
  Screen::open(inFront::messengerText, {owner->nUserID});
  return true;
}

void UITraining::onPopupTrainingLevelUp() {
  if (const InvenTrainingInfo* job = jobInventory().getTrainingFriend(chosenJobNumber_))
    PopupTrainingLevelUp::askToDoJob(*job);
}

void UITraining::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
  // In the friend's shop, a balloon over the shop master shows again whether there is a job for the player.
  if (isVisitingFriend()) PlayState::current().isJobOfferDue = true;
}
