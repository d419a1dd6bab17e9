#include "src/features/staff/hiring/UIEmployees.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/hiring/UIEmployeesDP.h"
#include "src/features/staff/hiring/staffRules.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/uiutil.h"

namespace {

constexpr int hiringQuest = 4;  // the tutorial's quest in which the player hires somebody, and can't scroll the list

enum ClerkFilter { everybody, ordinary, special };
constexpr UISortedScreen::SortOrder allClerks{everybody, "모두 보기"}, ordinaryClerks{ordinary, "일반 점원 보기"},
    specialClerks{special, "스페셜 점원 보기"};

const Screen staffScreen({.state = inFront::staff,
                          .opensFrom = Screen::ownShop,
                          .coversShop = true,
                          .open = [](const Screen::Arguments& arguments) {  // 1 to show only special clerks
                            if (Screen::show<UIEmployees>(arguments[0] == 1))
                              QuestGuide::getInstance()->SetArrowPosition();  // the tutorial's arrow
                          }});

/// `npc.kind` is true for special clerks.
bool matchesFilter(const NpcData& npc, int filter) { return filter == everybody || npc.kind == (filter == special); }

}  // namespace

UIEmployees::UIEmployees(bool onlySpecial)
    : UISortedScreen(onlySpecial ? SortOrders{specialClerks, ordinaryClerks, allClerks}
                                 : SortOrders{allClerks, ordinaryClerks, specialClerks}) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/empolyees.xml");
  using fonts::Align;
  addHeading("점 원 관 리");
  // createDefaultTTF() expects the position in pixels, which are half a point wide.
  staffCountLabel_ = createDefaultTTF("", {480, 15}, Align::centre, {0, 528}, 10, {255, 240, 210});
  addChild(new MoneyDisplay({Money::gold, Money::cash}));

  list_ = new UICustomAlterScroll({480, 250}, hiringQuest);
  list_->setPosition({0, 2});
  constexpr int visibleCards = 3;
  list_->initScroll(visibleCards, /*itemTotal=*/0);
  addChild(list_, 1);
  setDPList();
}

void UIEmployees::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &UIEmployees::BackToGamePlay});
  else if (element.id == "question") addHelpButton(element.id);
  else if (element.id == "wings") addWingsButton();
  else UISortedScreen::createControl(element);
}

void UIEmployees::addWingsButton() {
  if (QuestBook::getInstance()->isTutorialRunning()) return;
  if (cUIButtonAction* button = addButton("wings", {this, &UIEmployees::openWingsShop}))
    uiutil::addText(*button, "날개 달기", 11, textColors::caption, {62, button->size().height / 2 + 1});
}

void UIEmployees::openWingsShop() { Screen::openWithReturn(inFront::wingsShop); }

bool UIEmployees::isSortLocked() const { return isOnlyHiringAllowed(); }

void UIEmployees::onEnter() {
  UISortedScreen::onEnter();
  timers::callEvery(timers::eachFrame, {this, &UIEmployees::showStaffCount});
  showStaffCount();
}

void UIEmployees::showStaffCount() {
  if (!hasContent()) return;
  const StaffCount staff = StaffCount::current();
  staffCountLabel_->setText(MakeStr("고용 가능한 점원 수 : %d 명 / %d 명", staff.hired, staff.maxHired));
}

/// Until the server has sent the player's clerks, hasContent() is false and the list stays empty.
void UIEmployees::setDPList() {
  constexpr float leftMargin = 5;
  std::vector<const NpcData*> shown;
  for (const NpcData* npc : NpcManager::getInstance()->getSortList())
    if (hasContent() && matchesFilter(*npc, sortMode())) shown.push_back(npc);
  list_->resizeScroll(static_cast<int>(shown.size()));
  for (int i = 0; i < static_cast<int>(shown.size()); ++i) {
    auto* card = new UIEmployeesDP(*shown[i], i);
    card->setScale(1);  // the whole screen is already scaled
    card->setPosition({leftMargin + UIEmployeesDP::width * static_cast<float>(i), 4});
    list_->addItem(card);
  }
}

void UIEmployees::onReturned() {
  const float scrollPosition = list_->scrollPosition();
  setDPList();
  list_->scrollTo(scrollPosition);
  QuestGuide::getInstance()->SetArrowPosition();
}

void UIEmployees::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  QuestBook::getInstance()->setArrowStep(0);
  QuestGuide::getInstance()->HideArrowPositon();
  returnToShop();
}
