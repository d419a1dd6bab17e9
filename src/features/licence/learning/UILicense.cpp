#include "src/features/licence/learning/UILicense.h"

#include <algorithm>
#include <limits>
#include <span>
#include <utility>

#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/licence/learning/PopupLCBuyMtrl.h"
#include "src/features/licence/learning/PopupLicense.h"
#include "src/features/licence/learning/PopupLicenseSet.h"
#include "src/features/licence/learning/UILicenseDP.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

namespace {

constexpr int firstLicenceStep = 3;  // the step of the tutorial in which the player learns a licence
/// The steps of the tutorial's arrow on this screen.
enum ArrowStep { beforeLearning = 0, afterLearning = 1 };
constexpr int anyKind = -1, anyGrade = -1;
constexpr int cardsInView = 3;
constexpr int zAboveCards = 60, zAboveTabs = 61, zAboveCardContent = 500;
constexpr Color white{255, 255, 255};

struct TabRow {
  const char* name;
  int kind;                 // a kind of licence, or `anyKind`
  const char* lockPicture;  // the picture that is shown instead of the list while it is locked
};

constexpr TabRow beautyTabs[] = {
    {"전체", anyKind, nullptr},          {"컷", people::cut, nullptr},           {"펌", people::perm, "permanent"},
    {"염색", people::dye, "hairdyeing"}, {"메이크업", people::makeup, "makeup"}, {"네일아트", people::nail, "nail"}};
constexpr TabRow bodyCareTabs[] = {{"전체", anyKind, "massage"},         {"마사지", people::massage, "massage"},
                                   {"태닝", people::tanning, "tenning"}, {"풋케어", people::footcare, "lock_p_10"},
                                   {"스파", people::spa, "lock_p_11"},   {"헤나", people::henna, "lock_p_12"}};

std::span<const TabRow> tabRows(bool isBodyCare) {
  return isBodyCare ? std::span<const TabRow>(bodyCareTabs) : std::span<const TabRow>(beautyTabs);
}

/// Whether the tutorial locks the tabs, the sorting and the scrolling of this screen.
bool isLockedByTutorial() { return QuestBook::getInstance()->HoldTabForQuest(firstLicenceStep); }

/// Does nothing after the tutorial.
void showTutorialArrow(int step) {
  QuestBook::getInstance()->setArrowStep(step);
  QuestGuide::getInstance()->SetArrowPosition();
}

const Screen licenceScreen(
    {.state = inFront::licences,
     .opensFrom = Screen::ownShop,
     .coversShop = true,
     .open = [](const Screen::Arguments& arguments) {  // the category, and the number of a licence or 0
       if (!Screen::show<UILicense>(arguments[0])) return;
       const LicenseData* licence = LicenseManager::getInstance()->getItemByID(arguments[1]);
       if (licence) callIfOpen(&UILicense::setDPStartedByItem, *licence);
       showTutorialArrow(beforeLearning);
     }});

/// Returns the index of the licence that should be in view when the list opens. The list is sorted by level, and the
/// player shouldn't have to scroll past all the lower ones. So this is the last new or special licence that the
/// player's level allows. If there is none, it is the last licence that the level allows.
int lastAllowedIndex(int level, const LicenseManager::List& licences) {
  for (const bool isOnlySpecial : {true, false})
    for (int i = static_cast<int>(licences.size()) - 1; i > 0; --i) {
      const LicenseData& licence = *licences[i];
      if (licence.Level <= level && (!isOnlySpecial || licence.New == 1 || licence.Group > 0)) return i;
    }
  return 0;
}

/// Like lastAllowedIndex(), but for the tutorial, in which the player can't scroll. Returns the last licence that
/// the player has enough gold to learn. If there is none, returns the cheapest one, and prefers any price in gold to
/// one in cash.
int lastAffordableIndex(const LicenseManager::List& licences) {
  int cheapest = 0;
  // Pairs are compared by `isForCash` first, so any price in gold is lower than one in cash.
  std::pair lowestCost(true, std::numeric_limits<int64_t>::max());
  for (int i = static_cast<int>(licences.size()) - 1; i >= 0; --i) {
    if (!LicenseInven::getInstance()->isLearnable(*licences[i])) continue;
    const Price price = priceToLearn(*licences[i]);
    const bool isForCash = price.currency == Money::cash;
    if (!isForCash && price.canPay()) return i;
    const std::pair cost(isForCash, price.amount);
    if (cost >= lowestCost) continue;
    lowestCost = cost;
    cheapest = i;
  }
  return cheapest;
}

/// Returns the licence to scroll to when the player is looking for `licence`. A licence of a higher grade isn't in
/// the list before the player has it. Then the result is the licence that it is upgraded from (`OriLicense`).
const LicenseData* listedLicenceFor(const LicenseData& licence) {
  const LicenseData* listed = &licence;
  for (int gradesAbove = licence.IcType;
       gradesAbove > 0 && listed && !LicenseInven::getInstance()->findOwned(*listed); --gradesAbove)
    listed = LicenseManager::getInstance()->getItemByID(listed->OriLicense);
  return listed;
}

bool isWaitingForReward(const InvenLicenseSetInfo& set) { return set.isCompleted() && !set.isRewarded(); }

void offerReward(InvenLicenseSetInfo& set) {
  set.isRewardReady = false;
  PopupLicenseSet::open(PopupLicenseSet::completed, *set.row, {});
}

/// Shows the part-time jobs that the shop can offer because the player has begun this set.
void showNewJobs(int licenceSetId) {
  if (!TrainingManager::getInstance()->getItemBySetNum(licenceSetId).empty())
    Screen::open(inFront::newJobs, {licenceSetId});
}

/// Tells the player that a part-time job pays more now, because the player has one more licence of its set. This only
/// finds the set's first job, which has the same number as the set.
void showBetterJob(int licenceSetId) {
  if (TrainingInven::getInstance()->get(licenceSetId)) Screen::open(inFront::betterJob, {licenceSetId});
}

}  // namespace

UILicense::UILicense(int category)
    : UISortedScreen({{{LicenseInven::byLevel, "전체 라이선스"},
                       {LicenseInven::ownedFirst, "보유 라이선스"},
                       {LicenseInven::notOwnedFirst, "미보유 라이선스"},
                       {LicenseInven::levelUpFirst, "라이선스 레벨업"}}}),
      isBodyCare_(category == static_cast<int>(LicenseInven::Category::bodyCare)),
      tabs_(new UITabControl) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/license.xml");
  addHeading("라 이 선 스");
  addChild(new MoneyDisplay({Money::gold, Money::cash, Money::hearts}));
  emptyHint_ = addText("아직 보여 드릴 라이선스가 없어요.", 14, {110, 46, 132}, {240, 130});
  list_ = new UICustomAlterScroll({480, 248}, firstLicenceStep);
  list_->setPosition({0, 2});
  list_->initScroll(cardsInView, /*itemTotal=*/0);
  addChild(list_, 1);
  setDPList();
}

void UILicense::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &UILicense::BackToGamePlay});
  else if (id == "question") addHelpButton(id);
  else if (id.starts_with("tab_")) addTab(id);
  else if (id.starts_with("lock")) addLock(id);
  else if (id.starts_with("signs_") && id.ends_with("body") != isBodyCare_) return;
  else if (id.starts_with("signs_")) createSprite(id, zAboveCards);
  else UISortedScreen::createControl(element);
}

void UILicense::addTab(const std::string& id) {
  constexpr Color grey{129, 129, 129};
  constexpr Point nameOffset{95, 21};  // the name is next to the tab's symbol
  const int tab = tabs_->size();
  const auto rows = tabRows(isBodyCare_);
  if (tab == std::ssize(rows)) return;
  cUIButtonTab* button = createSpriteTabButton(id);
  tabs_->addTab(button, {this, &UILicense::onMenuItem});
  // createDefaultTTF() expects pixels.
  const Point namePosition = getPositionControl(id) * pixelsPerPoint + nameOffset;
  tabNames_.push_back(createDefaultTTF(rows[tab].name, namePosition, 11, grey, zAboveCards));
}

void UILicense::addLock(const std::string& id) {
  constexpr int massageLock = 4;  // lock 4 is for tab 1, and locks 0 to 3 are for tabs 2 to 5
  const int number = id.back() - '0';
  const int tab = number == massageLock ? 1 : number + 2;
  if (tab < tabs_->size() && isTabLocked(tab)) createSprite(id, zAboveTabs);
}

bool UILicense::isTabLocked(int tab) const {
  const auto rows = tabRows(isBodyCare_);
  // The tab for all kinds comes first. It opens together with the first kind, because it would be empty before.
  constexpr int firstKindTab = 1;
  return !LicenseManager::isKindOpen(rows[std::max(tab, firstKindTab)].kind);
}

bool UILicense::isSortLocked() const { return isLockedByTutorial(); }

/// Every player has a licence. If there is none, the server has refused the list at first, and it comes some seconds
/// later.
bool UILicense::hasContent() const {
  return UISortedScreen::hasContent() && !LicenseInven::getInstance()->getList().empty();
}

// The list

void UILicense::setDPList() {
  const LicenseManager::List licences = fillList();
  if (sortMode() != LicenseInven::byLevel) return;
  // In the tutorial, the licence to learn is the first card in view. Later, the newest one is the last card in view,
  // because the player probably knows those before it.
  const int firstInView = isLockedByTutorial()
                              ? lastAffordableIndex(licences)
                              : lastAllowedIndex(player().getM_level(), licences) - (cardsInView - 1);
  list_->showColumn(firstInView);
}

LicenseManager::List UILicense::fillList() {
  constexpr Color grey{129, 129, 129};
  constexpr float margin = 4;
  removeLineSprite();
  tabs_->initTab(tabIndex_);
  for (int tab = 0; tab < tabs_->size(); ++tab) tabNames_[tab]->setColor(tab == tabIndex_ ? white : grey);
  setLockPage();
  const auto category = isBodyCare_ ? LicenseInven::Category::bodyCare : LicenseInven::Category::beauty;
  LicenseManager::List licences;
  // hasContent() returns whether the server has sent what the player owns. Until then, the list stays empty.
  if (!lockPage_ && hasContent())
    licences = LicenseInven::getInstance()->getListByCategoryKindGrade(
        category, sortMode(), tabRows(isBodyCare_)[tabIndex_].kind, anyGrade);
  list_->resizeScroll(static_cast<int>(licences.size()));  // removes the previous cards
  for (const LicenseData* licence : licences) {
    auto* card = new UILicenseDP(*licence);
    card->setScale(1);  // the whole screen is already scaled
    card->setPosition({margin + UILicenseDP::width * static_cast<float>(list_->itemCount()), 0});
    card->setCommand({this, &UILicense::onSelectDPBox});
    list_->addItem(card);
  }
  emptyHint_->setVisible(licences.empty() && !lockPage_ && hasContent());
  return licences;
}

void UILicense::resetDPList() {
  const float previousPosition = list_->scrollPosition();
  fillList();
  list_->scrollTo(previousPosition);
}

void UILicense::setLockPage() {
  removeChild(lockPage_);
  lockPage_ = isTabLocked(tabIndex_)
                  ? addPicture(tabRows(isBodyCare_)[tabIndex_].lockPicture, "UI_Resources/", {240, 126}, 2)
                  : nullptr;
}

/// Scrolls to a licence and puts a frame around it.
void UILicense::setDPStartedByItem(const LicenseData& licence) {
  if (!hasContent()) return callWhenFilled([this, &licence] { setDPStartedByItem(licence); });
  const bool canLearnNow = LicenseInven::getInstance()->isLearnable(licence) && priceToLearn(licence).canPay();
  // In the tutorial, the player can't scroll, so the licence to learn has to stay in view.
  if (isLockedByTutorial() && !canLearnNow) return;
  const LicenseData* listed = listedLicenceFor(licence);
  for (int i = 0; i < list_->itemCount(); ++i) {
    auto* card = static_cast<UILicenseDP*>(list_->getItemIdx(i));
    if (&card->licence() != listed) continue;
    list_->showColumn(i);
    removeLineSprite();
    selectionFrame_ =
        uiutil::addPicture(*card, "line", "UI_Resources/Image_UI_License/", {62, 121}, zAboveCardContent);
    return;
  }
  const auto rows = tabRows(isBodyCare_);
  const int tab = static_cast<int>(std::ranges::find(rows, licence.Kind, &TabRow::kind) - rows.begin());
  if (tab < std::ssize(rows) && isTabLocked(tab)) {
    tabIndex_ = tab;
    setDPList();
  } else if (licence.Group > 0 && player().getM_level() < licence.Level) {
    licenceMessages::showRequiredLevel(licence);  // a special licence isn't in the list before that level
  }
}

void UILicense::removeLineSprite() {
  if (selectionFrame_) selectionFrame_->removeFromParent();
  selectionFrame_ = nullptr;
}

// Reactions to taps

void UILicense::onMenuItem() {
  if (isLockedByTutorial()) return tabs_->initTab(tabIndex_);  // selects the previous tab again
  playEffect(ZupSoundManager::click);
  tabIndex_ = tabs_->currentIndex();
  setDPList();
}

void UILicense::onSelectDPBox(cUICmdTarget* card) {
  // Two fingers can tap two cards in the same frame. Only the first tap counts, because it has already sent a request
  // or opened a pop-up.
  const PlayState& playState = PlayState::current();
  if (playState.isRequestPending || playState.screenInFront != screenState) return;
  removeLineSprite();
  const auto& chosen = static_cast<const UILicenseDP&>(*card);
  if (!chosen.price().canPay()) return chosen.price().offerMoreMoney();
  if (chosen.state() == UILicenseDP::canLevelUp) return levelUp(chosen.licence());
  ZupSendDataLicense::callLicenseLearn(chosen.licence(), MSG_LEARN_LC_SHOP);
}

void UILicense::levelUp(const LicenseData& licence) {
  const auto missing = LicenseMtrlInven::getInstance()->missingFor(licence);
  if (!missing.empty())
    return PopupLCBuyMtrl::open(missing, [&licence] { callIfOpen(&UILicense::onPopupBuyMtrl, licence); });
  ZupSendDataLicense::callLicenseLevelup(licence);
}

void UILicense::onPopupBuyMtrl(const LicenseData& licence) {
  std::vector<ZupSendDataLicenseMtrl::ObtainedMaterial> basket;
  for (const LicenseMtrlData* material : LicenseMtrlInven::getInstance()->missingFor(licence))
    basket.push_back({material->mtrlNum, /*count=*/1, material->isOnSale ? MSG_BUY_LMTRL_SALE : MSG_BUY_LMTRL_SHOP});
  licencesToLevelUp_.push_back(&licence);
  ZupSendDataLicenseMtrl::callLicenseMtrlBuy(basket, licence.LicenseNum);
}

void UILicense::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  QuestBook::getInstance()->setArrowStep(beforeLearning);
  QuestGuide::getInstance()->HideArrowPositon();
  returnToShop();
}

void UILicense::onReturned() {
  resetDPList();
  showTutorialArrow(beforeLearning);
}

// Replies of the server

void UILicense::recvMsg_BuyMtrl() {
  resetDPList();
  for (const LicenseData* licence : std::exchange(licencesToLevelUp_, {}))
    ZupSendDataLicense::callLicenseLevelup(*licence);
}

void UILicense::recvMsg_Learn(const LicenseData& licence) {
  resetDPList();
  PopupLicense::open(PopupLicense::learnt, &licence, [&licence] {
    onPopupAcquireLicense(licence);
    showTutorialArrow(afterLearning);
  });
}

void UILicense::recvMsg_Levelup(const LicenseData& licence) {
  resetDPList();
  PopupLicense::open(PopupLicense::levelledUp, &licence, [&licence] { onPopupCompleteLicenseSet(licence); });
}

void UILicense::recvMsg_LevelupNewLicense(const LicenseData& licence) {
  constexpr int highGradeType = 2;
  resetDPList();
  PopupLicense::open(licence.IcType >= highGradeType ? PopupLicense::highGrade : PopupLicense::middleGrade, &licence,
                     [&licence] { onPopupAcquireLicense(licence); });
}

void UILicense::onPopupAcquireLicense(const LicenseData& licence) {
  InvenLicenseSetInfo* set = LicenseSetInven::getInstance()->get(licence.SetNum);
  if (!set) return;
  const int licenceSetId = set->number;
  if (std::exchange(set->wasJustBegun, false))
    PopupLicenseSet::open(PopupLicenseSet::pageAdded, *set->row, [licenceSetId] { showNewJobs(licenceSetId); });
  else if (isWaitingForReward(*set)) offerReward(*set);
  // The server may report a set as ready although the player has already taken its reward. Then a pop-up says so.
  else if (std::exchange(set->isRewardReady, false))
    PopupLicenseSet::open(PopupLicenseSet::rewardReceived, *set->row,
                          [licenceSetId] { showBetterJob(licenceSetId); });
  else showBetterJob(licenceSetId);
}

void UILicense::onPopupCompleteLicenseSet(const LicenseData& licence) {
  InvenLicenseSetInfo* set = LicenseSetInven::getInstance()->get(licence.SetNum);
  if (set && isWaitingForReward(*set)) offerReward(*set);
}
