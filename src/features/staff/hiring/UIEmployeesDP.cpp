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

// Animations of the clerk
constexpr int posingAnimation = 635, waitingAnimation = 640, cheeringAnimation = 780;

std::vector<std::pair<int, int>> clothesOf(const NpcData& npc) {
  std::vector<std::pair<int, int>> clothes;
  for (size_t kind = 0; kind < npc.npc_cloth.size(); ++kind)
    if (npc.npc_cloth[kind] > 0) clothes.emplace_back(static_cast<int>(kind), npc.npc_cloth[kind]);
  return clothes;
}

}  // namespace

UIEmployeesDP::UIEmployeesDP(const NpcData& npc, int cardIndex) : npc_(npc), cardIndex_(cardIndex) {}

// The clerk's state

UIEmployeesDP::State UIEmployeesDP::state() const {
  if (!clerk_) return forSale;
  return clerk_->job == people::noJob || clerk_->job == people::shopClerk ? idle : working;
}

bool UIEmployeesDP::isSpecial() const { return npc_.kind; }
/// Whether this is the shop master, whose job number is `shopClerk`.
bool UIEmployeesDP::isMaster() const { return clerk_ && clerk_->job == people::shopClerk; }
bool UIEmployeesDP::isLocked() const { return player().getM_level() < npc_.levelcap; }

bool UIEmployeesDP::isFree() const {
  const GCharacter* person = GCharacterManager::sharedManager()->clerkWithId(clerk_->id);
  // A star over a clerk shows experience that the player can collect. The clerk's work also counts here before it is
  // finished.
  const bool hasStar = WorkInven::getInstance()->getCollectStateClerk(clerk_->id) >= 0;
  return !person || (person->needsWork() && !hasStar);
}

// What the card shows

void UIEmployeesDP::onEnter() {
  UIBase::onEnter();
  timers::every(0.1f, {this, &UIEmployeesDP::updateIfChanged});
}

void UIEmployeesDP::updateIfChanged() {
  if (!isLoaded) return;
  if (const auto now = Shop::shown().findClerk(npc_.npc_id); now != clerk_) {
    // The clerk cheers after being bought, and after getting a job.
    isCheering_ = now && (!clerk_ || now->job != people::noJob);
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

bool UIEmployeesDP::isElementShown(const std::string& element) const {
  const bool isForSale = state() == forSale, isOpen = !isLocked();
  const Money money = npc_.cost_type;
  const std::pair<std::string_view, bool> conditions[] = {{"bg_box", !isSpecial()},
                                                          {"bg_special", isSpecial()},
                                                          {"gains", true},
                                                          {"icon_lock", !isOpen},
                                                          {"gold_s", isOpen && money == Money::gold},
                                                          {"cash_s", isOpen && money == Money::cash && !isSpecial()},
                                                          {"s_cash", isOpen && money == Money::cash && isSpecial()},
                                                          {"staff_normal", !isSpecial()},
                                                          {"staff_s", isSpecial()},
                                                          {"staff_s_hire", isSpecial()},
                                                          {"s_effect", isSpecial() && isForSale},
                                                          {"s_bonus", isSpecial()},
                                                          {"s_keys", isSpecial()},
                                                          {"s_time", isSpecial()},
                                                          {"s_bubble", isSpecial()}};
  const auto* row = std::ranges::find(conditions, element, &std::pair<std::string_view, bool>::first);
  return row == std::end(conditions) ? isOpen : row->second;
}

void UIEmployeesDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (!isElementShown(id)) return;
  const auto addCardButton = [&](void (UIEmployeesDP::*onTapped)(), const char* caption) {
    return addButton(id, {this, onTapped}, caption, 11, ink::caption, zAboveDoll);
  };
  if (id == "btn_action") {
    addCardButton(&UIEmployeesDP::onAction, isMaster() ? "점원복" : state() == idle ? "고용하기" : "구매하기");
  } else if (id == "btn_action_dress" || id == "btn_action_fire") {
    constexpr int disabledOpacity = 100;
    const bool isDress = id == "btn_action_dress";
    cUIButtonAction* button =
        addCardButton(isDress ? &UIEmployeesDP::onDress : &UIEmployeesDP::onFire, isDress ? "점원복" : "해고하기");
    if (button && isSpecial()) button->setOpacity(disabledOpacity);  // special clerks can't be dressed or dismissed
  } else if (id == "btn_job") {
    addCardButton(&UIEmployeesDP::onJob, "");
  } else if (id == "s_time") {
    addCardButton(&UIEmployeesDP::ShowTime, "");
  } else if (id == "s_bubble") {
    timeBubble_ = createSprite(id, zAboveAll);
    if (!timeBubble_) return;
    timeBubble_->setVisible(false);
    uiutil::addText(*timeBubble_, "남은 고용 시간", 9, wine, {timeBubble_->size().width / 2, 25});
    timeLeft_ = uiutil::addText(*timeBubble_, "", 9, {34, 11, 14}, {timeBubble_->size().width / 2, 12});
    setLeftTime();
  } else {
    createSprite(id, id.starts_with("bg_") ? 0 : zAboveDoll);
  }
}

void UIEmployeesDP::addDoll() {
  constexpr int behindDoll = 1, zDoll = 2;
  // A special clerk has a background of wings, stars or the sea.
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
  addText(IntToStr(DecoPopPoint::popularityOf(doll->getClothesInfo())), 9, white, {27, 207.5f}, {0, 0.5f});
}

void UIEmployeesDP::addEarnings() {
  constexpr float goldX = 61, experienceX = 96;
  for (const auto& [x, gain] : {std::pair(goldX, npc_.tip[0]), {experienceX, npc_.tip[1]}})
    addText(MakeStr("x %d", std::max(gain, 0)), 9, white, {x, 207.5f}, {0, 0.5f});
  if (isSpecial()) addText(MakeStr("+%d%%", npc_.BonusValue), 9, wine, {21, 185.5f}, {0, 0.5f});
}

void UIEmployeesDP::addStateText() {
  constexpr float textY = 60;
  if (isLocked()) {
    addText(MakeStr("레벨 %d 이상", npc_.levelcap), 10, pale, {middleX + 8, textY});
    addPicture("promise", folder, {middleX, 27});
  } else if (state() == forSale) {
    if (npc_.price().money != Money::nothing)
      addText(groupDigits(npc_.price().amount), 12, white, {middleX + 8, textY});
  } else {
    const auto job = std::ranges::find(clerkJobs, clerk_->job, &ClerkJob::number);
    if (job == clerkJobs.end()) {
      addText(isMaster() ? "샵 마스터" : "일할 준비 완료!", 10, white, {middleX, textY});
    } else {
      addPicture(job->badge, "UI_Resources/", {16.5f, textY}, zAboveDoll);
      addText(job->title, 9, white, {middleX, textY});  // between the job's badge and the arrow
    }
  }
  if (state() == forSale && isSpecial()) addText(MakeStr("%d일", npc_.Time), 10, white, {101, 172});
}

/// Updates the text that says how long a special clerk will still stay.
void UIEmployeesDP::setLeftTime() {
  if (!timeLeft_ || !clerk_) return;
  constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
  const int64_t left = std::max<int64_t>(ZupUtility::calcRemainTimeForSec(clerk_->hiredUntil), 0);
  timeLeft_->setText(MakeStr("%02d일 %02d시 %02d분 %02d초", static_cast<int>(left / day),
                             static_cast<int>(left / hour % 24), static_cast<int>(left / minute % 60),
                             static_cast<int>(left % 60)));
}

// Reactions to taps

void UIEmployeesDP::onAction() {
  if (state() == forSale) buy();
  else if (isMaster()) dress();
  else hire();
}

void UIEmployeesDP::buy() {
  if (staffButton::isLockedByTutorial(staffButton::hire)) return;
  if (isSpecial() && StaffCount::current().isBookedUp())
    return PopupNotice::open();  // because the paid days begin at once, even if the clerk can't work yet
  // The player needs enough gold and enough cash, even if the clerk only costs one of them.
  for (const Price& price : {Price{Money::gold, npc_.cost_gold}, Price{Money::cash, npc_.cost_cash}})
    if (!price.canPay()) return price.offerMore();
  hiringMessages::askToBuy(npc_, cardIndex_);
}

void UIEmployeesDP::hire() {
  if (staffButton::isLockedByTutorial(staffButton::hire)) return;
  if (StaffCount::current().isFull()) return PopupNotice::open();
  hiringMessages::askToHire(clerk_->id, people::hairStylist, npc_.nickname, cardIndex_);
}

void UIEmployeesDP::onFire() {
  if (isSpecial() || staffButton::isLockedByTutorial(staffButton::fire)) return;
  if (isFree()) hiringMessages::askToFire(clerk_->id, npc_.nickname, cardIndex_);
  else PopupXmlOneButton::open(hiringMessages::busyForLeaving);
}

void UIEmployeesDP::onDress() {
  if (!isSpecial()) dress();
}

void UIEmployeesDP::dress() {
  if (staffButton::isLockedByTutorial(isMaster() ? staffButton::dressMaster : staffButton::dress)) return;
  const auto& clerks = Shop::shown().clerks;
  const auto clerk = std::ranges::find(clerks, npc_.npc_id, &Clerk::npc);
  if (clerk == clerks.end()) return;
  const auto clerkIndex = static_cast<int>(clerk - clerks.begin());
  Screen::openWithReturn(inFront::clerkDress, {clerkIndex});
}

void UIEmployeesDP::onJob() {
  if (staffButton::isLockedByTutorial(staffButton::hair)) return;
  playEffect(ZupSoundManager::click);
  if (jobBubble_ && jobBubble_->parent()) return jobBubble_->removeFromParent();
  jobBubble_ = new UIEmployeesJobs(clerk_->job, [this](const ClerkJob& job) { changeJob(job); });
  jobBubble_->setPosition({5, 76});
  addChild(jobBubble_, zAboveAll);
}

void UIEmployeesDP::changeJob(const ClerkJob& job) {
  if (staffButton::isLockedByTutorial(job.button)) return;
  if (!isFree()) {
    PopupXmlOneButton::open(hiringMessages::busyForJob);
  } else if (!job.isOpen()) {
    jobBubble_->ShowLimitBallon(job);
  } else {
    constexpr int noCard = -1;
    jobBubble_->removeFromParent();
    ZupSendEmployees::callDataClerkJobChange(clerk_->id, job.number, noCard);
    playEffect(ZupSoundManager::click);
  }
}

/// Shows or hides the time for which a special clerk will still stay.
void UIEmployeesDP::ShowTime() {
  if (timeBubble_) timeBubble_->setVisible(!timeBubble_->isVisible());
}
