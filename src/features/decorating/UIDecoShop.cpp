#include "src/features/decorating/UIDecoShop.h"

#include <algorithm>

#include "src/app/ClearAtSignOut.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/ShopExtension.h"
#include "src/features/decorating/UIDecoShopDP.h"
#include "src/features/decorating/UIDecoShopExtendDP.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/PopularityGauge.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/help.h"
#include "src/ui/uiutil.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/shopSize.h"

namespace {

using namespace furnitureTabs;

constexpr int firstPurchaseStep = 5;  // the step of the tutorial in which the player buys the first piece
constexpr Color white{255, 255, 255}, sand{233, 199, 146};
constexpr int zAboveButtons = 60;  // z-order of marks and symbols on buttons

/// For DecoPopPointUI, the bar that shows the popularity during furnishing. It hides no part of the HUD.
const Screen decorationPointsScreen({.state = inFront::decorationPoints, .hud = Screen::everything});

/// Whether the tutorial is at the step in which the player can only choose a sofa.
bool isLockedByTutorial() { return QuestBook::getInstance()->HoldTabForQuest(firstPurchaseStep); }

std::string appendNumber(const std::string& name, int i) { return name + std::to_string(i); }

/// Returns the name of a button's mark in the layout script. The mark says that the shop has room for more of that
/// kind. Only the buttons for sofas and for furniture that serves customers have one; for others, this returns "".
std::string roomMarkName(int tab, int index) {
  if (tab == beauty) return appendNumber("sp_mark", index);
  return tab == interior && index == 0 ? "sp_mark_sofa" : "";
}

void showOrRemoveLock(Node& button, bool isLocked) {
  constexpr int lockTag = 1;
  button.removeChildByTag(lockTag);
  if (!isLocked) return;
  // The lock is small, so that it doesn't cover the picture of the kind.
  cZupSprite* lock = uiutil::addPicture(button, "lock", "UI_Resources/", {35, 31});
  lock->setScale(0.7f);
  lock->setTag(lockTag);
}

bool hasDiscount(int tab) {
  const auto kinds = tabRows()[tab].kinds;
  return std::ranges::any_of(kinds, [&](int kind) {
    return std::ranges::any_of(piecesForSale(tab, kind, /*onlyNew=*/false),
                               [](const FurnitureData* piece) { return piece->discountTens > 0; });
  });
}

bool hasNewPieces(int tab) {
  const auto kinds = tabRows()[tab].kinds;
  return std::ranges::any_of(kinds, [&](int kind) { return !piecesForSale(tab, kind, /*onlyNew=*/true).empty(); });
}

/// Opens the furniture shop with the screen that `create(tabOrKind)` returns. From then on, the player is furnishing.
void openFurnitureShop(UIDecoShop* (*create)(int), int tabOrKind) {
  if (isVisitingFriend() || findScreen<UIDecoShop>() || !Screen::canOpen(inFront::furnitureShop) ||
      !Screen::show(create(tabOrKind), inFront::furnitureShop))
    return;
  GameSceneDeco::begin();
  ZupSendDataItem::callMyShopItem();
  // If a quest leads to this screen, its arrow now points to the next thing to tap.
  QuestBook::getInstance()->CodiArrowInfo(questSlots::main, /*hasArrived=*/true);
  QuestGuide::getInstance()->SetArrowPosition();
}

const Screen furnitureShopScreen(
    {.state = inFront::furnitureShop,
     .coversShop = true,
     .open = [](const Screen::Arguments& arguments) {  // a tab, and whether to forget the last view
       if (arguments[1]) UIDecoShop::removeInfoForLastState();
       openFurnitureShop(UIDecoShop::create, arguments[0]);
     }});

const ClearAtSignOut clearLastViewAtSignOut([] { UIDecoShop::removeInfoForLastState(); });

}  // namespace

void openFurnitureShopForKind(int kind) { openFurnitureShop(UIDecoShop::createForKind, kind); }

UIDecoShop* UIDecoShop::create(int tab) {
  if (isLockedByTutorial()) return createForKind(furniture::sofa);
  return new UIDecoShop(lastView_.value_or(View{.tab = std::clamp<int>(tab, special, hearts)}));
}

UIDecoShop* UIDecoShop::createForKind(int kind) {
  return new UIDecoShop(viewForKind(isLockedByTutorial() ? static_cast<int>(furniture::sofa) : kind));
}

/// Returns a view in which that kind is chosen. The other tabs are as the player left them.
UIDecoShop::View UIDecoShop::viewForKind(int kind) {
  const KindButton button = buttonFor(kind);
  View view{.tab = button.tab,
            .chosenKindIndexes = lastView_ ? lastView_->chosenKindIndexes : decltype(View::chosenKindIndexes){}};
  view.chosenKindIndexes[button.tab] = button.index;
  return view;
}

UIDecoShop::UIDecoShop(const View& view) : view_(view), tabs_(new UITabControl) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/shop-deco.xml");
  addTexts();
  list_ = new UICustomAlterScroll({450, 200}, /*tutorialStep=*/firstPurchaseStep);  // can't be scrolled in that step
  list_->setPosition({15, -5});
  constexpr int visibleColumns = 3;
  list_->initScroll(visibleColumns, /*itemTotal=*/0);
  addChild(list_, 1);
  refresh();
  // The position is negative if the player had scrolled the list. In a new view it is 0, and refresh() has already
  // scrolled to the newest piece.
  if (view.scrollPosition < 0) list_->scrollTo(view.scrollPosition);
}

void UIDecoShop::createControl(const SpriteResource& element) {
  static const Buttons<UIDecoShop> buttons{{"btn_close", &UIDecoShop::BackToGamePlay},
                                           {"btn_move", &UIDecoShop::onBtnMove},
                                           {"btn_new", &UIDecoShop::onBtnNewItem}};
  const std::string& id = element.id;
  const auto button = buttons.find(id);
  if (id.starts_with("tab_")) addTab(id);
  else if (id.starts_with("btn_tab_")) elements_[id] = addButton(id, {this, &UIDecoShop::onMenuBeauty});
  else if (id == "question") addHelpButton(id);
  else if (button != buttons.end()) elements_[id] = addButton(id, {this, button->second});
  else elements_[id] = createSprite(id, id.starts_with("sp_") ? zAboveButtons : 0);
}

void UIDecoShop::addTab(const std::string& id) {
  if (tabs_->size() == static_cast<int>(tabRows().size())) return;
  cUIButtonTab* tab = createSpriteTabButton(id, tabRows()[tabs_->size()].name, 11, white);
  tabs_->addTab(tab, {this, &UIDecoShop::onTabTapped});
  tabButtons_.push_back(tab);
}

void UIDecoShop::addTexts() {
  using fonts::Align;
  constexpr Color tabGrey{129, 129, 129};
  addHeading("샵  꾸 미 기");
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  notice_ = createDefaultTTF("", {373, 15}, Align::centre, {110, 398}, 10, sand);
  emptyListText_ = addText("", 14, white, {240, 137});
  addChild(new PopularityGauge);
  for (const TabRow& tab : tabRows())
    tabNames_.push_back(
        createDefaultTTF(tab.name, {70 + 120.f * static_cast<float>(tabNames_.size()), 528}, 10, tabGrey));
}

int UIDecoShop::chosenKind() const {
  const auto kinds = tabRows()[view_.tab].kinds;
  return kinds.empty() ? -1 : kinds[view_.chosenKindIndexes[view_.tab]];
}

bool UIDecoShop::isTabAvailable(int tab) const {
  if (tab == extension) return !view_.showsStorage && !view_.showsOnlyNew;
  return tab != hearts || !view_.showsStorage;
}

// The contents of the screen

void UIDecoShop::refresh() {
  // The storage and the list of new pieces don't have all tabs. Instead of a missing one, another tab opens.
  if (!isTabAvailable(view_.tab)) view_.tab = view_.showsStorage ? beauty : special;
  showTabs();
  showKindButtons();
  updateToggleButtons();
  showList();
}

void UIDecoShop::showElement(const std::string& id, bool isVisible, int opacity) {
  const auto element = elements_.find(id);
  if (element == elements_.end() || !element->second) return;
  element->second->setVisible(isVisible);
  element->second->setOpacity(opacity);
}

void UIDecoShop::chooseNonEmptyKind() {
  if (isTabAvailable(view_.tab) && !piecesInStorage(view_.tab, chosenKind()).empty()) return;
  for (const int tab : {special, beauty, interior})
    for (int i = 0; i < static_cast<int>(tabRows()[tab].kinds.size()); ++i) {
      if (piecesInStorage(tab, tabRows()[tab].kinds[i]).empty()) continue;
      view_.tab = tab;
      view_.chosenKindIndexes[tab] = i;
      return;
    }
}

void UIDecoShop::showTabs() {
  constexpr int disabledOpacity = 70;
  tabs_->initTab(view_.tab);
  for (int tab = 0; tab < tabs_->size(); ++tab) {
    tabButtons_[tab]->setEnable(isTabAvailable(tab));
    tabNames_[tab]->setVisible(tab != view_.tab);
    tabNames_[tab]->setOpacity(isTabAvailable(tab) ? 255 : disabledOpacity);
  }
  constexpr std::pair<int, const char*> newMarks[] = {
      {special, "newmark"}, {beauty, "newmark1"}, {interior, "newmark2"}};
  for (const auto& [tab, mark] : newMarks) showElement(mark, !view_.showsStorage && hasNewPieces(tab));
  showElement("icon_hot", !view_.showsStorage && hasDiscount(special));
}

void UIDecoShop::showKindButtons() {
  showElement("menu_shadow", chosenKind() >= 0);
  showElement("menu_select", chosenKind() >= 0);
  for (int tab = special; tab <= hearts; ++tab)
    for (int i = 0; i < static_cast<int>(tabRows()[tab].kinds.size()); ++i) showKindButton(tab, i);
}

void UIDecoShop::showKindButton(int tab, int index) {
  constexpr int opacityIfNotChosen = 160;
  const TabRow& row = tabRows()[tab];
  const bool isShown = tab == view_.tab, isChosen = index == view_.chosenKindIndexes[tab],
             isLocked = lockOf(row.kinds[index]);
  const int opacity = isChosen ? 255 : opacityIfNotChosen;
  const std::string name = appendNumber(row.buttonPrefix, index);
  showElement(name, isShown, opacity);
  showElement(appendNumber(row.iconPrefix, index), isShown, opacity);
  const bool hasRoom = !isLocked && FurnitureCount::of(row.kinds[index]).isBelowLimit();
  showElement(roomMarkName(tab, index), isShown && !view_.showsStorage && hasRoom, opacity);

  Sprite* button = elements_[name];
  if (!button) return;
  showOrRemoveLock(*button, isLocked);
  Sprite* glow = elements_["menu_select"];
  if (glow && isShown && isChosen)
    glow->setPosition(button->position() - Point{glow->size().width / 2, glow->size().height / 2});
}

/// Updates the buttons that switch between shop and storage, and between all pieces and new ones.
void UIDecoShop::updateToggleButtons() {
  const auto setCaption = [this](const char* id, const char* caption) {
    if (auto* button = dynamic_cast<cUIButton*>(elements_[id].get()))
      button->setLableString(caption, 11, textColors::caption);
  };
  setCaption("btn_move", view_.showsStorage ? "스토어" : "내아이템");
  setCaption("btn_new", view_.showsOnlyNew ? "전체 보기" : "신상만 보기");
  showElement("btn_new_back", view_.showsOnlyNew);
}

std::string UIDecoShop::noticeText() const {
  if (view_.tab == extension) return "샵을 확장하면 더 많은 수의 가구를 설치할 수 있어요.";
  const bool isCounted = (view_.tab == beauty || view_.tab == interior) && !lockOf(chosenKind());
  return isCounted ? countText(chosenKind()) : "";
}

std::vector<cUIScrollitem*> UIDecoShop::createCards() {
  std::vector<cUIScrollitem*> cards;
  const auto addCard = [&](cUIScrollitem* card, void (UIDecoShop::*onChosen)(cUICmdTarget*)) {
    card->setCommand({this, onChosen});
    cards.push_back(card);
  };
  if (view_.tab == extension) {
    for (const ShopExtension& offer : ShopExtension::offers())
      addCard(new UIDecoShopExtendDP(offer), &UIDecoShop::onSelectExtendDPBox);
  } else if (view_.showsStorage) {
    for (const InvenFurnitureInfo* stored : piecesInStorage(view_.tab, chosenKind()))
      addCard(new UIDecoShopDP(*stored->row, stored->amount), &UIDecoShop::onSelectDPBox);
  } else {
    for (const FurnitureData* piece : piecesForSale(view_.tab, chosenKind(), view_.showsOnlyNew))
      addCard(new UIDecoShopDP(*piece), &UIDecoShop::onSelectDPBox);
  }
  return cards;
}

void UIDecoShop::setDPList() {
  const float scrollPosition = list_->scrollPosition();
  showList();
  list_->scrollTo(scrollPosition);
}

void UIDecoShop::showList() {
  notice_->setText(noticeText());
  showElement("notice", !notice_->text().empty());
  removeChild(lockedPicture_);
  const LevelLock* lock = view_.tab == extension || view_.showsStorage ? nullptr : lockOf(chosenKind());
  lockedPicture_ = lock ? addPicture(lock->picture, "UI_Resources/", {11, 10}, 1) : nullptr;
  if (lockedPicture_) lockedPicture_->setAnchor({0, 0});

  const auto cards = this->createCards();
  list_->resizeScroll(static_cast<int>(cards.size()));  // removes the old cards
  for (size_t i = 0; i < cards.size(); ++i) {
    cards[i]->setScale(1);  // the whole screen is already scaled
    cards[i]->setPosition({UIDecoShopDP::width * static_cast<float>(i), 10});
    list_->addItem(cards[i]);
  }
  emptyListText_->setVisible(cards.empty() && !lock);
  emptyListText_->setText(view_.tab == extension ? "샵이 벌써 가장 넓어요."
                          : view_.showsStorage   ? "보관 중인 가구가 없어요."
                                                 : "새로 나온 가구가 없어요.");
  if (view_.tab == extension || view_.showsStorage || isLockedByTutorial() || lock) return;
  constexpr int columnsBefore = 2;  // older pieces that are also in view
  list_->showColumn(newestAllowedIndex(piecesForSale(view_.tab, chosenKind(), view_.showsOnlyNew)) - columnsBefore);
}

void UIDecoShop::showHelpIfDue() {
  constexpr int firstLevel = 4, lastLevel = 6;  // the levels at which the player gets help with extensions
  // If the player has already tapped something, another screen or a question is in front of this one.
  const bool isCovered = PlayState::current().screenInFront != screenState;
  if (isCovered || QuestBook::getInstance()->isTutorialRunning()) return;
  const int chosenIndex = view_.chosenKindIndexes[view_.tab], level = player().getM_level();
  const bool hasRoom = !roomMarkName(view_.tab, chosenIndex).empty() && !lockOf(chosenKind()) &&
                       FurnitureCount::of(chosenKind()).isBelowLimit();
  const bool isHelpDue = view_.tab == extension ? level >= firstLevel && level <= lastLevel : hasRoom;
  if (isHelpDue) Screen::open(help::furnitureAdvice, {view_.tab, chosenIndex});
}

// Taps

void UIDecoShop::onTabTapped() {
  if (isLockedByTutorial()) return tabs_->initTab(view_.tab);  // returns to the previous tab
  playEffect(ZupSoundManager::click);
  view_.tab = tabs_->currentIndex();
  refresh();
  showHelpIfDue();
}

void UIDecoShop::onMenuBeauty(ZupSpriteTouch* button) {
  if (isLockedByTutorial()) return;
  for (int i = 0; i < static_cast<int>(tabRows()[view_.tab].kinds.size()); ++i)
    if (elements_[appendNumber(tabRows()[view_.tab].buttonPrefix, i)].get() == button)
      view_.chosenKindIndexes[view_.tab] = i;
  playEffect(ZupSoundManager::click);
  refresh();
  showHelpIfDue();
}

void UIDecoShop::onBtnMove() {
  if (isLockedByTutorial()) return;
  playEffect(ZupSoundManager::click);
  view_.showsStorage = !view_.showsStorage;
  if (view_.showsStorage) chooseNonEmptyKind();
  refresh();
}

void UIDecoShop::onBtnNewItem() {
  if (isLockedByTutorial()) return;
  playEffect(ZupSoundManager::click);
  view_.showsOnlyNew = !view_.showsOnlyNew;
  refresh();
}

void UIDecoShop::onSelectDPBox(cUICmdTarget* card) {
  const auto& chosenCard = static_cast<UIDecoShopDP&>(*card);
  const FurnitureData piece = chosenCard.piece();  // a copy, because saveViewAndClose() removes the card
  const bool isOwn = chosenCard.isInStorage();
  PopupManager& messages = *PopupManager::sharedManager();
  if (player().getM_level() < piece.requiredLevel)
    return messages.pushPopupOneButton(decoratingMessages::levelTooLow);
  if (FurnitureCount::of(piece.kind).isFull()) return messages.pushPopupOneButton(decoratingMessages::limitReached);
  saveViewAndClose();
  QuestGuide::getInstance()->HideArrowPositon();
  if (GameSceneDeco* deco = GameSceneDeco::current()) deco->placeNewPiece(piece, isOwn);
}

void UIDecoShop::onSelectExtendDPBox(cUICmdTarget* card) {
  static_cast<UIDecoShopExtendDP&>(*card).extension().onChosen();
}

void UIDecoShop::saveViewAndClose() {
  lastView_ = view_;
  lastView_->scrollPosition = list_->scrollPosition();
  returnToShop();
}

void UIDecoShop::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  saveViewAndClose();
  if (GameSceneDeco* deco = GameSceneDeco::current()) deco->exitDecoMode();
}

void UIDecoShop::onReplaced() {
  saveViewAndClose();
  if (GameSceneDeco* deco = GameSceneDeco::current()) deco->continueWithoutPiece();
}

/// The player may have got furniture on the other screen, so the list of the storage is requested again.
void UIDecoShop::onReturned() { ZupSendDataItem::callMyShopItem(); }

void UIDecoShop::processAfterShopExtend(int size) {
  // A friend's shop may be shown by now, and a reply may come twice.
  if (isVisitingFriend() || size <= player().shopSize) return;
  player().shopSize = size;
  player().shopExtensionStep = getShopLevelWithShopSize(size);  // returns the step
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || size != CIsometricMap::firstSizeWithPavement) return CIsometricMap::sharedMap()->extendShop();
  // This size has a different street, so the whole shop is loaded from the server again. This ends furnishing, and
  // the shop has to be saved first.
  shopSave::saveLayout(/*hasStoppedFurnishing=*/true);
  gameScene->processForVisitingFriend();  // loads any shop, here the player's own
}
