#include "src/features/staff/hiring/UIEmployeesDP.h"

#include <algorithm>
#include <string_view>

#include "engine/Chance.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/serverTime.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/hiring/PopupNotice.h"
#include "src/features/staff/hiring/UIEmployeesJobs.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/features/staff/hiring/hiringMessages.h"
#include "src/features/staff/hiring/staffRules.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/uiutil.h"
#include "src/world/dolls/CzupCharacter.h"
#include "src/world/people/DecoPopPoint.h"
#include "src/world/people/GCharacterManager.h"

namespace {

constexpr Color white{255, 255, 255}, pale{235, 225, 240}, wine{117, 26, 40};
constexpr float middleX = UIEmployeesDP::width / 2;
constexpr char folder[] = "UI_Resources/Image_Employees/";
constexpr int zAboveDoll = 400, zAboveAll = 1000;  // z-orders; texts are between the two

constexpr int posingAnimation = 635, waitingAnimation = 640, cheeringAnimation = 780;

std::vector<std::pair<int, int>> clothesOf(const NpcData& npc) {
  std::vector<std::pair<int, int>> clothes;
  for (size_t kind = 0; kind < npc.clothes.size(); ++kind)
    if (npc.clothes[kind] > 0) clothes.emplace_back(static_cast<int>(kind), npc.clothes[kind]);
  return clothes;
}

}  // namespace

UIEmployeesDP::UIEmployeesDP(const NpcData& npc, int cardIndex) : npc_(npc), cardIndex_(cardIndex) {}

// The clerk's state

UIEmployeesDP::State UIEmployeesDP::state() const {
  if (!clerk_) return forSale;
  // The shop master has the same card as an idle clerk: with only one large button.
  return clerk_->job == people::noJob || clerk_->job == people::shopMasterJob ? idle : working;
}

bool UIEmployeesDP::isSpecial() const { return npc_.kind; }
bool UIEmployeesDP::isMaster() const { return clerk_ && clerk_->job == people::shopMasterJob; }
bool UIEmployeesDP::isLocked() const { return player().getM_level() < npc_.levelcap; }

bool UIEmployeesDP::hasFinishedWork() const {
  const GCharacter* person = GCharacterManager::sharedManager()->clerkWithId(clerk_->id);
  // A star over a clerk means that the player can collect experience. getCollectStateClerk() returns -1 if the clerk
  // has neither a star nor unfinished work.
  const bool hasStarOrWork = WorkInven::getInstance()->getCollectStateClerk(clerk_->id) >= 0;
  return !person || (person->isWaitingForWork() && !hasStarOrWork);
}

// What the card shows

void UIEmployeesDP::onEnter() {
  UIBase::onEnter();
  timers::callEvery(0.1f, {this, &UIEmployeesDP::updateIfChanged});
}

void UIEmployeesDP::updateIfChanged() {
  if (!isLoaded) return;
  if (const auto newData = Shop::shown().findClerk(npc_.npc_id); newData != clerk_) {
    // The clerk cheers after being bought, and after getting a job.
    isCheering_ = newData && (!clerk_ || newData->job != people::noJob);
    removeSprites();
    loadSprite();
  }
  setLeftTime();
}

void UIEmployeesDP::loadSprite() {
  clerk_ = Shop::shown().findClerk(npc_.npc_id);
  load(MakeStr("UI_Resources/empolyees_box%d.xml", state()));
  constexpr float maxWidth = 110;
  uiutil::fitText(addText(isMaster() ? Account::current().nickname : npc_.nickname, 11, white, {middleX, 230}),
                  maxWidth);
  addDoll();
  addEarnings();
  addStateText();
}

/// Elements that aren't in the table below are hidden while the card is locked.
bool UIEmployeesDP::isElementShown(const std::string& element) const {
  const bool isForSale = state() == forSale, isUnlocked = !isLocked();
  const Money money = npc_.cost_type;
  const std::pair<std::string_view, bool> conditions[] = {
      {"bg_box", !isSpecial()},
      {"bg_special", isSpecial()},
      {"gains", true},
      {"icon_lock", !isUnlocked},
      {"gold_s", isUnlocked && money == Money::gold},
      {"cash_s", isUnlocked && money == Money::cash && !isSpecial()},
      {"s_cash", isUnlocked && money == Money::cash && isSpecial()},
      {"staff_normal", !isSpecial()},
      {"staff_s", isSpecial()},
      {"staff_s_hire", isSpecial()},
      {"s_effect", isSpecial() && isForSale},
      {"s_bonus", isSpecial()},
      {"s_keys", isSpecial()},
      {"s_time", isSpecial()},
      {"s_bubble", isSpecial()}};
  const auto* row = std::ranges::find(conditions, element, &std::pair<std::string_view, bool>::first);
  return row == std::end(conditions) ? isUnlocked : row->second;
}

void UIEmployeesDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (!isElementShown(id)) return;
  const auto addCardButton = [&](void (UIEmployeesDP::*onTapped)(), const char* caption) {
    return addButton(id, {this, onTapped}, caption, 11, textColors::caption, zAboveDoll);
  };
  if (id == "btn_action") {
    addCardButton(&UIEmployeesDP::onMainButtonTapped, isMaster()        ? "점원복"
                                                      : state() == idle ? "고용하기"
                                                                        : "구매하기");
  } else if (id == "btn_action_dress" || id == "btn_action_fire") {
    constexpr int disabledOpacity = 100;
    const bool isDress = id == "btn_action_dress";
    cUIButtonAction* button = addCardButton(isDress ? &UIEmployeesDP::onDressTapped : &UIEmployeesDP::onFireTapped,
                                            isDress ? "점원복" : "해고하기");
    if (button && isSpecial()) button->setOpacity(disabledOpacity);  // special clerks can't be dressed or dismissed
  } else if (id == "btn_job") {
    addCardButton(&UIEmployeesDP::onJobTapped, "");
  } else if (id == "s_time") {
    addCardButton(&UIEmployeesDP::ShowTime, "");
  } else if (id == "s_bubble") {
    timeBubble_ = createSprite(id, zAboveAll);
    if (!timeBubble_) return;
    timeBubble_->setVisible(false);
    uiutil::addText(*timeBubble_, "남은 고용 시간", 9, wine, {timeBubble_->size().width / 2, 25});
    timeLeftLabel_ = uiutil::addText(*timeBubble_, "", 9, {34, 11, 14}, {timeBubble_->size().width / 2, 12});
    setLeftTime();
  } else {
    createSprite(id, id.starts_with("bg_") ? 0 : zAboveDoll);
  }
}

void UIEmployeesDP::addDoll() {
  constexpr int behindDoll = 1, zDoll = 2;
  // A special clerk has a special background, such as an angel's wings.
  if (isSpecial()) addPicture(MakeStr("aura%d", npc_.npc_id), folder, {middleX, 145}, behindDoll);
  auto* doll = new CzupCharacter;
  const int sex = clerk_ ? clerk_->gender : npc_.gender;
  doll->prepareForRendering(sex);
  doll->dressLike(CzupCharacter::itemsFromRecord(clerk_ ? clerk_->clothes : clothesOf(npc_)));
  doll->readyToRender(sex, isCheering_                  ? cheeringAnimation
                           : chance::randomNumber() % 2 ? waitingAnimation
                                                        : posingAnimation);
  doll->setScale(2);
  doll->setPosition({middleX - 50, 78});
  addChild(doll, zDoll);
  addText(IntToStr(DecoPopPoint::popularityOfClothes(doll->getClothesInfo())), 9, white, {27, 207.5f}, {0, 0.5f});
}

/// Shows the gold and the experience that customers sometimes give this clerk as a tip.
void UIEmployeesDP::addEarnings() {
  constexpr float goldX = 61, experienceX = 96;
  for (const auto& [x, gain] : {std::pair(goldX, npc_.tip[0]), {experienceX, npc_.tip[1]}})
    addText(MakeStr("x %d", std::max(gain, 0)), 9, white, {x, 207.5f}, {0, 0.5f});
  // How much more gold a special clerk earns.
  if (isSpecial()) addText(MakeStr("+%d%%", npc_.BonusValue), 9, wine, {21, 185.5f}, {0, 0.5f});
}

void UIEmployeesDP::addStateText() {
  constexpr float textY = 60;
  if (isLocked()) {
    addText(MakeStr("레벨 %d 이상", npc_.levelcap), 10, pale, {middleX + 8, textY});
    addPicture("promise", folder, {middleX, 27});  // says "see you soon" in place of the button
  } else if (state() == forSale) {
    if (npc_.price().currency != Money::nothing)
      addText(groupDigits(npc_.price().amount), 12, white, {middleX + 8, textY});
  } else {
    const auto job = std::ranges::find(clerkJobs, clerk_->job, &ClerkJob::number);
    if (job == clerkJobs.end()) {
      addText(isMaster() ? "샵 마스터" : "일할 준비 완료!", 10, white, {middleX, textY});
    } else {
      addPicture(job->badge, "UI_Resources/", {16.5f, textY}, zAboveDoll);
      addText(job->title, 9, white, {middleX, textY});
    }
  }
  if (state() == forSale && isSpecial()) addText(MakeStr("%d일", npc_.Time), 10, white, {101, 172});
}

void UIEmployeesDP::setLeftTime() {
  if (!timeLeftLabel_ || !clerk_) return;
  constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
  const int64_t secondsLeft = std::max<int64_t>(ZupUtility::calcRemainTimeForSec(clerk_->hiredUntil), 0);
  timeLeftLabel_->setText(MakeStr("%02d일 %02d시 %02d분 %02d초", static_cast<int>(secondsLeft / day),
                                  static_cast<int>(secondsLeft / hour % 24),
                                  static_cast<int>(secondsLeft / minute % 60), static_cast<int>(secondsLeft % 60)));
}

// Reactions to taps

void UIEmployeesDP::onMainButtonTapped() {
  if (state() == forSale) askToBuy();
  else if (isMaster()) openDressShop();
  else askToHire();
}

void UIEmployeesDP::askToBuy() {
  // A special clerk only stays for some days, which begin with the purchase. So there has to be a free place at once.
  if (isSpecial() && StaffCount::current().isFullForSpecialClerks()) return PopupNotice::sayStaffIsFull();
  // Each clerk has a price either in gold or in cash. The table leaves the other one empty, and an empty price can
  // always be paid.
  for (const Price& price : {Price{Money::gold, npc_.cost_gold}, Price{Money::cash, npc_.cost_cash}})
    if (!price.canPay()) return price.offerMoreMoney();  // tells the player what is missing
  hiringMessages::askToBuy(npc_, cardIndex_);
}

void UIEmployeesDP::askToHire() {
  if (StaffCount::current().isFull()) return PopupNotice::sayStaffIsFull();
  hiringMessages::askToHire(clerk_->id, people::hairStylist, npc_.nickname, cardIndex_);  // the clerk's first job
}

void UIEmployeesDP::onFireTapped() {
  if (isSpecial() || isOnlyHiringAllowed()) return;
  if (hasFinishedWork()) hiringMessages::askToFire(clerk_->id, npc_.nickname, cardIndex_);
  else PopupXmlOneButton::open(hiringMessages::tooBusyToLeave);
}

void UIEmployeesDP::onDressTapped() {
  if (!isSpecial()) openDressShop();
}

void UIEmployeesDP::openDressShop() {
  if (isOnlyHiringAllowed()) return;
  const auto& clerks = Shop::shown().clerks;
  const auto clerk = std::ranges::find(clerks, npc_.npc_id, &Clerk::npcId);
  if (clerk == clerks.end()) return;
  const auto clerkIndex = static_cast<int>(clerk - clerks.begin());
  Screen::openWithReturn(inFront::clerkDress, {clerkIndex});
}

void UIEmployeesDP::onJobTapped() {
  if (isOnlyHiringAllowed()) return;
  playEffect(ZupSoundManager::click);
  if (jobBubble_ && jobBubble_->parent()) return jobBubble_->removeFromParent();
  jobBubble_ = new UIEmployeesJobs(clerk_->job, [this](const ClerkJob& job) { changeJob(job); });
  jobBubble_->setPosition({5, 76});
  addChild(jobBubble_, zAboveAll);
}

void UIEmployeesDP::changeJob(const ClerkJob& job) {
  if (!hasFinishedWork()) {
    PopupXmlOneButton::open(hiringMessages::tooBusyForNewJob);
  } else if (!job.isUnlocked()) {
    jobBubble_->ShowLimitBallon(job);
  } else {
    constexpr int noCard = -1;  // the request needn't name the card, which updates itself
    jobBubble_->removeFromParent();
    ZupSendEmployees::callDataClerkJobChange(clerk_->id, job.number, noCard);
    playEffect(ZupSoundManager::click);
  }
}

void UIEmployeesDP::ShowTime() {
  if (timeBubble_) timeBubble_->setVisible(!timeBubble_->isVisible());
}
