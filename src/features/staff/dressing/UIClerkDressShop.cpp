#include "src/features/staff/dressing/UIClerkDressShop.h"

#include <algorithm>

#include "engine/Timers.h"
#include "engine/Utf8.h"
#include "src/app/groupDigits.h"
#include "src/data/Account.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/features/staff/dressing/OutfitChange.h"
#include "src/features/staff/dressing/UIClerkDressShopDP.h"
#include "src/features/staff/dressing/dressMessages.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/ui/Adviser.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/PopularityGauge.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

namespace {

constexpr Color white{255, 255, 255}, grey{213, 213, 213};
constexpr int idleAnimation = 640, cheeringAnimation = 780;  // of the doll, the clerk's picture
constexpr int columnsInView = 4, rows = 2;                   // of the list
enum Tab { shopTab, ownClothesTab };
constexpr std::array tabCaptions{"상점", "내아이템"};

/// The argument is the index of the clerk in Shop::clerks.
const Screen dressShopScreen({.state = inFront::clerkDress,
                              .coversShop = true,
                              .open = [](const Screen::Arguments& arguments) {
                                Screen::show<UIClerkDressShop>(arguments[0]);
                              }});

bool isNewPlayer() { return PlayState::current().isNewUser; }

std::string shortened(const std::string& name) {
  constexpr size_t maxBytes = 9;  // three Korean letters
  return name.size() > maxBytes ? std::string(utf8::truncated(name, maxBytes)) + ".." : name;
}

/// The animation with which the doll shows a new garment of this kind.
int poseFor(int kind) {
  // For the face, top, bottom, one-piece dress, shoes, hat and hair, as in CharacItemsData::Kinds
  constexpr std::array poses{650, 655, 660, 670, 665, 675, 645};
  return poses.at(static_cast<size_t>(kind));
}

}  // namespace

UIClerkDressShop* UIClerkDressShop::create(int clerkIndex) {
  const auto clerkCount = static_cast<int>(Shop::shown().clerks.size());
  return clerkIndex >= 0 && clerkIndex < clerkCount ? new UIClerkDressShop(clerkIndex) : nullptr;
}

UIClerkDressShop::UIClerkDressShop(int firstClerkIndex)
    : fitting_(people::woman, {}), tabs_(new UITabControl), list_(new cUICustomScroll({310, 208})) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/character.xml");
  addTexts();
  list_->setPosition({4, 2});
  list_->initScroll(columnsInView, /*itemTotal=*/0, rows);
  addChild(list_, 1);
  if (firstClerkIndex > 0)
    garmentKind_ = CharacItemsData::top;  // only the shop master can change the face and the hair
  showCurrentTab();
  highlightChosenKind();
  showAssistant(firstClerkIndex);
}

void UIClerkDressShop::createControl(const SpriteResource& element) {
  static const Buttons<UIClerkDressShop> buttons{{"btn_close", &UIClerkDressShop::BackToGamePlay},
                                                 {"arrow_name_left", &UIClerkDressShop::showPreviousClerk},
                                                 {"arrow_name_right", &UIClerkDressShop::showNextClerk}};
  const std::string& id = element.id;
  const bool isKindButton = id.starts_with("btn_tab");  // a button for one kind of clothes, such as hats
  // New players see these two buttons instead of most others. They have no money and no other clerk yet, and they
  // can't close the screen.
  const bool isForNewPlayer = id == "save" || id == "rename";
  if (!isKindButton && id != "menu_select" && isForNewPlayer != isNewPlayer()) return;
  if (isKindButton) elements_[id] = addButton(id, {this, &UIClerkDressShop::onKindTapped});
  else if (id.starts_with("tab_"))
    tabs_->addTab(createSpriteTabButton(id, tabCaptions.at(tabs_->size()), 11, white),
                  {this, &UIClerkDressShop::onTabChosen});
  else if (id == "all_buy") elements_[id] = addButton(id, {this, &UIClerkDressShop::onBuyAllTapped}, "모두구매");
  else if (id == "return") elements_[id] = addButton(id, {this, &UIClerkDressShop::onResetTapped}, "원래대로");
  else if (id == "save") addButton(id, {this, &UIClerkDressShop::onSaveTapped}, "저장하기", 14);
  else if (id == "rename") addButton(id, {this, &UIClerkDressShop::onRenameTapped});
  else if (const auto button = buttons.find(id); button != buttons.end()) addButton(id, {this, button->second});
  else elements_[id] = createSprite(id);
}

void UIClerkDressShop::addTexts() {
  const char* title = isNewPlayer() ? "캐 릭 터  생 성" : "점 원 복  상 점";
  addHeading(title);
  nameLabel_ = addText("", 12, white, {400, 270.5f});
  addChild(emptyListHint_ = new Adviser({10, 0}), zAboveScript);
  if (isNewPlayer()) {
    addText("마음에 드는 스타일을 골라 보세요!", 13, textColors::brown, {10, 267}, {0, 0.5f});
    return;
  }
  constexpr Color inactive{129, 129, 129};
  for (const int tab : {shopTab, ownClothesTab})
    inactiveTabLabels_[tab] = addText(tabCaptions[tab], 10, inactive, {35.f + 60 * tab, 269});
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  addChild(popularityGauge_ = new PopularityGauge);
  goldTotalLabel_ = addText("0", 11, grey, {348, 52}, {0, 0.5f});
  cashTotalLabel_ = addText("0", 11, grey, {427, 52}, {0, 0.5f});
  if (Sprite* hint = elements_["own_hint"])
    uiutil::addText(*hint, "가진 옷을 누르면\n바로 갈아입어요!", 10, textColors::brown, {94, 27});
}

void UIClerkDressShop::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &UIClerkDressShop::returnToIdlePose});
}

void UIClerkDressShop::setElementVisible(const std::string& id, bool isVisible) {
  if (Sprite* element = elements_[id]) element->setVisible(isVisible);
}

// The clerk

int UIClerkDressShop::clerkIndex() const {
  const auto& clerks = Shop::shown().clerks;
  return static_cast<int>(std::ranges::find(clerks, clerkId_, &Clerk::id) - clerks.begin());
}

const Clerk* UIClerkDressShop::shownClerk() const {
  const auto index = static_cast<size_t>(clerkIndex());
  return index < Shop::shown().clerks.size() ? &Shop::shown().clerks[index] : nullptr;
}

void UIClerkDressShop::showAssistant(int index) {
  const Clerk& shown = Shop::shown().clerks.at(static_cast<size_t>(index));
  clerkId_ = shown.id;
  nameLabel_->setText(shortened(shown.name));
  removeChild(doll_);
  doll_ = new CzupCharacter;
  doll_->prepareForRendering(shown.gender);
  doll_->dressLike(CzupCharacter::itemsFromRecord(shown.clothes));  // otherwise the doll would be undressed at first
  doll_->readyToRender(shown.gender, idleAnimation);
  doll_->setScale(2.6f);
  doll_->setPosition({335, 68});
  addChild(doll_, 2);
  list_->resizeScroll(0);
  resetOutfit();
}

void UIClerkDressShop::resetOutfit() {
  if (const Clerk* shown = shownClerk())
    fitting_ = Fitting(shown->gender, CzupCharacter::itemsFromRecord(shown->clothes));
  const float scrollPosition = list_->scrollPosition();
  setDPList();
  list_->scrollTo(scrollPosition);
  showOutfit();
}

/// Shows the previous clerk (`direction` is -1) or the next one (1). Leaves out clerks who only stay for some days
/// (`isTemporary`), because they can't change their clothes.
void UIClerkDressShop::showOtherClerk(int direction) {
  const auto& clerks = Shop::shown().clerks;
  if (std::ranges::all_of(clerks, &Clerk::isTemporary)) return;
  const auto total = static_cast<int>(clerks.size());
  int index = clerkIndex();
  do index = (index + direction + total) % total;
  while (clerks[static_cast<size_t>(index)].isTemporary);
  playEffect(ZupSoundManager::click);
  showAssistant(index);
}

void UIClerkDressShop::ChangeLabelName() {
  const auto index = static_cast<size_t>(clerkIndex());
  if (index < Shop::shown().clerks.size()) Shop::shown().clerks[index].name = Account::current().nickname;
  nameLabel_->setText(shortened(Account::current().nickname));
}

// The clothes

void UIClerkDressShop::showCurrentTab() {
  if (isNewPlayer()) return;
  tabs_->initTab(tabs_->currentIndex());
  for (const int tab : {shopTab, ownClothesTab}) inactiveTabLabels_[tab]->setVisible(tab != tabs_->currentIndex());
  const bool isShopTab = tabs_->currentIndex() == shopTab;
  for (const char* id : {"all_buy", "return", "totals"}) setElementVisible(id, isShopTab);
  for (Label* total : {goldTotalLabel_.get(), cashTotalLabel_.get()}) total->setVisible(isShopTab);
  setElementVisible("own_hint", !isShopTab);
}

void UIClerkDressShop::highlightChosenKind() {
  constexpr int inactiveOpacity = 170;
  for (size_t i = 0; i < garmentKinds.size(); ++i) {
    Sprite* button = elements_["btn_tab" + std::to_string(i)];
    if (!button) continue;
    const bool isChosen = garmentKinds[i] == garmentKind_;
    button->setOpacity(isChosen ? 255 : inactiveOpacity);
    Sprite* glow = elements_["menu_select"];
    if (isChosen && glow)
      glow->setPosition(button->position() - Point{glow->size().width / 2, glow->size().height / 2});
  }
}

std::vector<UIClerkDressShopDP*> UIClerkDressShop::createCards() {
  std::vector<UIClerkDressShopDP*> cards;
  // If the gender is unknown, the list has women's clothes.
  const int sex = fitting_.sex() == people::man ? people::man : people::woman;
  const auto catalogue = CharacItemsManager::getInstance()->getListByKind(garmentKind_, sex);
  if (tabs_->currentIndex() == ownClothesTab) {
    // If the clerk wears something of this kind, the first card is for taking it off.
    const bool wearsOne = fitting_.worn()[static_cast<size_t>(convertNum(garmentKind_))];
    for (const CharacItemsData* garment : catalogue)
      if (garment->isTakeOffOption() && wearsOne)
        cards.push_back(new UIClerkDressShopDP(*garment, UIClerkDressShopDP::own));
    // qty_inven() is how many of the player's garments no clerk is wearing.
    for (const InvenCharacItemsInfo* own : CharacItemsInven::getInstance()->getListByKind(garmentKind_, sex))
      cards.push_back(new UIClerkDressShopDP(*own->row, UIClerkDressShopDP::own, own->qty_inven()));
  } else {
    const auto offer = isNewPlayer() ? UIClerkDressShopDP::free : UIClerkDressShopDP::forSale;
    for (const CharacItemsData* garment : catalogue) {
      cards.push_back(new UIClerkDressShopDP(*garment, offer));
      if (offer == UIClerkDressShopDP::forSale && fitting_.isOwn(*garment)) cards.back()->markAsWorn();
    }
  }
  return cards;
}

void UIClerkDressShop::setDPList() {
  chosenCard_ = nullptr;
  // Only the shop master, who has the index 0, can change the face and the hair.
  const bool isKindFixed =
      clerkIndex() > 0 && (garmentKind_ == CharacItemsData::face || garmentKind_ == CharacItemsData::hair);
  const auto cards = isKindFixed ? std::vector<UIClerkDressShopDP*>() : this->createCards();
  emptyListHint_->say(!cards.empty() ? ""
                      : isKindFixed  ? "NPC 점원은 얼굴과 헤어를 변경할 수 없습니다."
                                     : "아직 비어 있어요. 상점에서 새 옷을 골라 보세요!");
  const auto total = static_cast<int>(cards.size());
  list_->resizeScroll(total + total % rows);  // a column with a single card also needs its space
  for (int i = 0; i < total; ++i) {
    const auto column = static_cast<float>(i / rows);
    cards[i]->setPosition({column * UIClerkDressShopDP::width, i % rows ? 1 : UIClerkDressShopDP::height + 2});
    cards[i]->setCommand({this, &UIClerkDressShop::onSelectDPBox});
    list_->addItem(cards[i]);
    if (std::ranges::count(fitting_.triedOn(), &cards[i]->garment())) markAsChosen(*cards[i]);
  }
}

void UIClerkDressShop::showOutfit() {
  doll_->dressLike(fitting_.worn());
  doll_->goOneFrame();
  if (isNewPlayer()) return;
  goldTotalLabel_->setText(groupDigits(priceOf(fitting_.triedOn(), Money::gold).amount));
  cashTotalLabel_->setText(groupDigits(priceOf(fitting_.triedOn(), Money::cash).amount));
  popularityGauge_->setTriedOnPoints(fitting_.addedPopularity());
}

void UIClerkDressShop::playAnimation(int animation) {
  doll_->setAnimation(animation, CzupCharacter::right, CzupCharacter::once);
}

void UIClerkDressShop::returnToIdlePose() {
  if (doll_->getAnimation() != idleAnimation && doll_->isAnimationFinished()) doll_->setAnimation(idleAnimation);
}

// Reactions to taps

void UIClerkDressShop::onTabChosen() {
  playEffect(ZupSoundManager::click);
  showCurrentTab();
  setDPList();
}

void UIClerkDressShop::onKindTapped(ZupSpriteTouch* button) {
  for (size_t i = 0; i < garmentKinds.size(); ++i)
    if (elements_["btn_tab" + std::to_string(i)].get() == button) garmentKind_ = garmentKinds[i];
  playEffect(ZupSoundManager::click);
  highlightChosenKind();
  setDPList();
}

/// Called when the player taps a card. Puts the garment on the doll, or asks whether to buy it if the tap was on the
/// "buy" button. A garment that the player already has is put on the clerk at once.
void UIClerkDressShop::onSelectDPBox(cUICmdTarget* touched) {
  // Ignores taps while a purchase waits for its reply, because the reply takes off everything that was only tried on.
  if (player().isClothesPurchasePending) return;
  auto& card = static_cast<UIClerkDressShopDP&>(*touched);
  const CharacItemsData& garment = card.garment();
  if (!card.wasBuyTapped()) tryOn(card);
  const bool isOwn = tabs_->currentIndex() == ownClothesTab;
  if (!card.wasBuyTapped() && !isOwn) return;  // clothes of the shop are only tried on
  const Clerk* wearer = shownClerk();
  if (!wearer) return;
  // The clerk's own clothes with this garment, but without anything else that was tried on
  Fitting newOutfit(wearer->gender, CzupCharacter::itemsFromRecord(wearer->clothes));
  newOutfit.tryOn(garment);
  if (garment.isTakeOffOption()) return OutfitChange(clerkId_, newOutfit, {}, /*mustBeBought=*/false).send();
  const OutfitChange change(clerkId_, newOutfit, {&garment}, /*mustBeBought=*/!isOwn);
  if (isOwn) change.send();
  else dressMessages::askToBuy(change, garment.popularity);  // the same number as on the garment's card
}

void UIClerkDressShop::markAsChosen(UIClerkDressShopDP& card) {
  if (chosenCard_) chosenCard_->setChosen(false);
  chosenCard_ = &card;
  chosenCard_->setChosen(true);
}

void UIClerkDressShop::tryOn(UIClerkDressShopDP& card) {
  markAsChosen(card);
  constexpr int rustleSound = 28;
  playEffect(rustleSound);
  fitting_.tryOn(card.garment());
  playAnimation(poseFor(card.garment().Kind));
  showOutfit();
}

void UIClerkDressShop::onBuyAllTapped() {
  if (fitting_.triedOn().empty() || player().isClothesPurchasePending) return;
  dressMessages::askToBuyAll({clerkId_, fitting_, fitting_.triedOn(), /*mustBeBought=*/true},
                             fitting_.addedPopularity());
}

void UIClerkDressShop::onResetTapped() {
  playEffect(ZupSoundManager::click);
  resetOutfit();
}

void UIClerkDressShop::ResultBuyClothes(bool hasNewClothes) {
  resetOutfit();
  // On the tab with the player's own clothes, nothing was bought, and the doll is still moving to show the garment.
  if (!hasNewClothes || tabs_->currentIndex() == ownClothesTab) return;
  playEffect(ZupSoundManager::itemReceived);
  playAnimation(cheeringAnimation);
}

void UIClerkDressShop::onRenameTapped() {
  if (renameCallback_) renameCallback_();
}

void UIClerkDressShop::onSaveTapped() {
  dressMessages::askToFinishCharacter([outfit = fitting_.completeOutfit(), sex = fitting_.sex(), id = clerkId_] {
    OutfitChange::dress(id, outfit);
    if (auto* screen = findScreen<UIClerkDressShop>()) screen->returnToShop();
    ZupSendDataUser::callNewCharacMake(sex, outfit);
    callIfOpen(&LoadingScreen::showLoadingUI, LoadingScreen::ownShop);
  });
}

void UIClerkDressShop::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
}
