#include "src/features/licence/work/UIStyleBook.h"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/Actions.h"
#include "engine/Chance.h"
#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/Text.h"
#include "src/data/Price.h"
#include "src/data/Shop.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Levels.h"
#include "src/features/licence/learning/goToLicence.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/licence/work/UIStyleBookDP.h"
#include "src/features/licence/work/UIStyleGuideDP.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/features/licence/work/workLimits.h"
#include "src/play/effects/RewardRow.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Adviser.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/icons.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

namespace {

constexpr Color white{255, 255, 255}, tabGrey{133, 133, 133};
constexpr int zAboveCards = 60, zAboveAll = 1000;
constexpr int cardsInView = 3;
constexpr int landingSound = 183;
constexpr int firstWorkQuest = 2;  // the tutorial's quest in which the player first gives a clerk work

const Screen styleBookScreen({.state = inFront::styleBook,
                              .coversShop = true,
                              .open = [](const Screen::Arguments& arguments) {  // a clerk's id and job
                                if (!Screen::show<UIStyleBook>(arguments[0], arguments[1])) return;
                                // Moves the tutorial's arrow from the shop to this screen.
                                QuestGuide::getInstance()->HideArrowPositon();
                                QuestGuide::getInstance()->SetArrowPosition();
                              }});

/// What a tab lists: one of these, or a single kind of licence. The kinds are the first ten numbers of people::Step.
enum TabContents { allKinds = -1, allHair = -2, allBodyCare = -3 };

struct Tab {
  const char* name;
  int kind;
};

const std::vector<Tab>& tabsFor(int job) {
  using namespace people;
  static const std::vector<Tab> hairdresser{{"전체", allHair}, {"컷", cut}, {"퍼머", perm}, {"염색", dye}};
  static const std::vector<Tab> artist{{"전체", makeup}, {"메이크업", makeup}};
  static const std::vector<Tab> manicurist{{"전체", nail}, {"네일아트", nail}};
  static const std::vector<Tab> bodyCare{{"전체", allBodyCare}, {"마사지", massage}, {"태닝", tanning},
                                         {"풋케어", footcare},  {"스파", spa},       {"헤나", henna}};
  // The shop master can do everything. Licences for body care have no tab of their own and are only listed on the
  // first one.
  static const std::vector<Tab> master{{"전체", allKinds}, {"컷", cut},        {"퍼머", perm},
                                       {"염색", dye},      {"네일아트", nail}, {"메이크업", makeup}};
  switch (job) {
    case hairStylist: return hairdresser;
    case makeupArtist: return artist;
    case nailArtist: return manicurist;
    case therapist: return bodyCare;
    default: return master;
  }
}

LicenseInven::List listOwnLicences(int kind) {
  constexpr int anyGrade = -1;
  const LicenseInven& own = *LicenseInven::getInstance();
  // The first arguments of the next two calls make no difference.
  if (kind == allHair) return own.getOwnListByKindGradeAllHair(people::cut, anyGrade);
  if (kind == allBodyCare) return own.getOwnListByKindGradeAllBody(people::massage, anyGrade);
  return own.getOwnListByKindGradeLevel(kind, anyGrade);
}

/// A legend is shown as a question mark until the player has begun the set that it is the reward for.
bool isSecretLegend(const LicenseData& licence) {
  if (!licence.isLegend()) return false;
  const LicenseSetData* set = LicenseSetManager::getInstance()->getItemByRewardLcId(licence.groupOrNumber());
  return set && !LicenseSetInven::getInstance()->get(set->SetNum);
}

int styleBonusOf(const ShopStyle& style) { return GameDataManager::getBonusList()[static_cast<size_t>(style.state)]; }

}  // namespace

UIStyleBook::UIStyleBook(int clerkId, int job) : clerkId_(clerkId), job_(job), tabs_(new UITabControl) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/stylebook.xml");
  tabs_->initTab(0);
  addTexts();
  list_ = new cUICustomScroll({371, 251}, /*lockingQuest=*/firstWorkQuest);
  list_->setPosition({98, 0});
  list_->initScroll(cardsInView, 0);
  addChild(list_, 1);
  addChild(emptyHint_ = new Adviser({132, 0}), zAboveCards);
  showShopStyle();
  showStyleBonus();
  setDPList();
}

bool UIStyleBook::isForBodyCare() const { return job_ == people::therapist; }

void UIStyleBook::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &UIStyleBook::BackToGamePlay});
  else if (id == "question") addHelpButton(id);
  else if (id.starts_with("tab_")) addTab(element);
  else if (id == "nothing") noStyleSign_ = createSprite(id, 1);
  else if (id == (isForBodyCare() ? "icon_good2" : "icon_good")) addStyleSign(id);
  else if (id == "guide_back") createSprite(id);
}

/// Adds the sign that the shop has a style. Its anchor is its middle, because an animation enlarges it.
void UIStyleBook::addStyleSign(const std::string& id) {
  styleSign_ = createSprite(id, 1);
  if (!styleSign_) return;
  styleSign_->setPosition(styleSign_->position() +
                          Point{styleSign_->size().width / 2, styleSign_->size().height / 2});
  styleSign_->setAnchor({0.5f, 0.5f});
}

/// Adds a tab. The layout script has two rows of tabs: four wide ones, and narrow ones for clerks with more tabs.
/// This function ignores the row that isn't needed.
void UIStyleBook::addTab(const SpriteResource& element) {
  constexpr size_t maxWideTabs = 4;
  const auto& tabs = tabsFor(job_);
  const auto index = static_cast<size_t>(tabs_->size());
  const bool isNarrow = element.id.ends_with("_body");
  if (index >= tabs.size() || isNarrow != (tabs.size() > maxWideTabs)) return;
  const char* name = tabs[index].name;
  cZupSprite* unselected = uiutil::SpriteZupWithResource(&element);
  if (!unselected) return;
  unselected->setTexture(ZupUtility::initTexture(isNarrow ? "tab_narrow_off" : "tab_off", "UI_Resources/StyleBook/"));
  addChild(unselected);
  uiutil::addText(*unselected, name, 11, tabGrey, Point{unselected->size().width / 2, unselected->size().height / 2});
  tabs_->addTab(createSpriteTabButton(element.id, name, 11, white), {this, &UIStyleBook::onSelectSubTab});
}

void UIStyleBook::addTexts() {
  addHeading("일  시 키 기");
  addChild(new MoneyDisplay({Money::gold, Money::cash, Money::beautyProducts}));
  bonusLabel_ = addText("", 15, white, {60, 258}, {0.5f, 0.5f});
}

void UIStyleBook::setDPList() {
  const auto licences = listOwnLicences(tabsFor(job_)[static_cast<size_t>(std::max(tabs_->currentIndex(), 0))].kind);
  list_->resizeScroll(static_cast<int>(licences.size()));
  for (size_t i = 0; i < licences.size(); ++i) {
    auto* card = new UIStyleBookDP(*licences[i], isForBodyCare());
    card->setScale(1);  // the whole screen is already scaled
    card->setSize({UIStyleBookDP::width, 246});
    card->setPosition({UIStyleBookDP::width * static_cast<float>(i), 2});
    card->setCommand({this, &UIStyleBook::onSelectDP});
    list_->addItem(card);
  }
  emptyHint_->say(licences.empty()
                      ? "이 점원에게 맞는 라이선스가 아직 없어요. 라이선스를 배우면 여기에서 일을 시킬 수 있어요!"
                      : "");
}

// The shop's style

void UIStyleBook::showShopStyle() {
  shopStyle_ = NGameData::getInstance()->getShopStyleSet(job_);
  const auto licencesInUse = NGameData::getInstance()->getServiceStyleList(job_);
  for (const auto& box : styleLicences_) box->removeFromParent();
  styleLicences_.clear();
  // The licence that the player has just chosen only lights up when its flying picture has reached its box.
  const LicenseData* chosenLicence = chosenWork_ ? chosenWork_->licence : nullptr;
  const auto licences =
      shopStyle_.set ? LicenseInven::getInstance()->licencesOf(*shopStyle_.set) : LicenseInven::List();
  constexpr size_t licencesInSet = 5;
  for (size_t i = 0; i < licencesInSet; ++i) {
    const LicenseData* licence = i < licences.size() ? licences[i] : nullptr;
    if (licence && isSecretLegend(*licence)) licence = nullptr;
    const bool isInUse = licence && licence != chosenLicence && std::ranges::count(licencesInUse, licence) > 0;
    auto* box = new UIStyleGuideDP(licence, isInUse);
    box->setPosition({4, 196 - 48 * static_cast<float>(i)});
    box->setCommand({this, &UIStyleBook::onSelectDPBox});
    addChild(box, zAboveCards);
    styleLicences_.push_back(box);
  }
}

void UIStyleBook::showStyleBonus() {
  if (styleSign_) styleSign_->setVisible(shopStyle_.state > 0);
  if (noStyleSign_) noStyleSign_->setVisible(shopStyle_.state == 0);
  bonusLabel_->setText(shopStyle_.state > 0 ? IntToStr(styleBonusOf(shopStyle_)) : "");
}

// Reactions to taps

void UIStyleBook::onSelectSubTab() {
  // The tutorial locks the tabs until the player has given a clerk work for the first time.
  if (QuestBook::getInstance()->HoldTabForQuest(firstWorkQuest)) return tabs_->initTab(0);
  playEffect(ZupSoundManager::click);
  setDPList();
}

void UIStyleBook::onSelectDP(cUICmdTarget* target) {
  if (chosenWork_) return;
  playEffect(ZupSoundManager::openedOrClosed);
  auto& card = static_cast<UIStyleBookDP&>(*target);
  if (card.tappedPart() >= 0) workSelect(card);  // the player has tapped a number of customers
  else if (card.tappedPart() == UIStyleBookDP::levelUp) goToLicence(card.licence());
  else if (!card.areChoicesShown()) openChoices(card);
}

void UIStyleBook::openChoices(UIStyleBookDP& card) {
  for (int i = 0; i < list_->itemCount(); ++i)
    if (auto& other = static_cast<UIStyleBookDP&>(*list_->getItemIdx(i)); other.areChoicesShown())
      other.hideChoices();
  card.showChoices();
  // Ignores taps that follow quickly, so that the player doesn't choose work by mistake.
  touches::ignoreHastyTaps(card);
}

/// Called when the player taps one of the licences of the shop's style.
void UIStyleBook::onSelectDPBox(cUICmdTarget* target) {
  auto& box = static_cast<UIStyleGuideDP&>(*target);
  if (chosenWork_ || !box.licence()) return;
  if (box.isLicenceMissing()) return goToLicence(*box.licence());
  playEffect(ZupSoundManager::click);
  box.showBubble();
  if (box.isInUse()) return;
  for (int i = 0; i < list_->itemCount(); ++i)
    if (&static_cast<UIStyleBookDP&>(*list_->getItemIdx(i)).licence() == box.licence()) list_->showColumn(i);
}

void UIStyleBook::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
}

void UIStyleBook::resetDPList() {
  const float previousPosition = list_->scrollPosition();
  setDPList();
  list_->scrollTo(previousPosition);
}

void UIStyleBook::onReturned() {
  showShopStyle();
  showStyleBonus();
  resetDPList();
  QuestGuide::getInstance()->SetArrowPosition();
}

void UIStyleBook::onExit() {
  // If the book closes before the request is sent, the clerk doesn't get the chosen work.
  if (chosenWork_) Shop::shown().setLicense(clerkId_, /*license=*/0);
}

// The steps from the player's choice to the request

void UIStyleBook::workSelect(UIStyleBookDP& card) {
  const LicenseData& licence = card.licence();
  const Price price{Money::beautyProducts, licence.SupplyArray[static_cast<size_t>(card.tappedPart())]};
  if (!price.canPay()) return PopupManager::sharedManager()->pushPopupOneButton(licenceMessages::tooFewProducts);
  if (const int messageKind = workLimits::missingFurnitureMessage(licence.Kind, workLimits::Counts::ofShop())) {
    PopupXmlOneButton::open(messageKind);
    return;
  }
  chosenWork_ = {&licence, card.tappedPart()};
  card.hideChoices();
  QuestGuide::getInstance()->HideArrowPositon();
  Shop::shown().setLicense(clerkId_, licence.LicenseNum);
  showShopStyle();
  const auto target = std::ranges::find(styleLicences_, &licence, [](const auto& box) { return box->licence(); });
  if (target == styleLicences_.end()) finishAction();
  else flyIconToStyle(**target, fromWindow(card.toWindow().apply(UIStyleBookDP::iconPosition)));
}

void UIStyleBook::flyIconToStyle(UIStyleGuideDP& target, Point from) {
  constexpr float flightSeconds = 0.65f, finalScale = 0.48f;
  const Point to = target.position() + UIStyleGuideDP::iconPosition;
  flyingIcon_ = icons::licence(*chosenWork_->licence, {}, 1.25f);
  flyingIcon_->setPosition(from);
  addChild(flyingIcon_, zAboveAll);
  timers::callEvery(0.03f, {this, &UIStyleBook::addTrailStar});
  const auto onLanded = [this, box = Ptr<UIStyleGuideDP>(&target)](Node&) {
    timers::stop({this, &UIStyleBook::addTrailStar});
    flyingIcon_->removeFromParent();
    playEffect(landingSound);
    box->lightUp();
    sparkle(*this, box->position() + UIStyleGuideDP::iconPosition, zAboveAll);
    finishAction();
  };
  flyingIcon_->run(actions::sequence(
      {actions::together({actions::bezierTo(flightSeconds, from + Point{-10, 90}, to + Point{60, 70}, to),
                          actions::scaleTo(flightSeconds, finalScale)}),
       actions::call(onLanded)}));
}

void UIStyleBook::addTrailStar() {
  const auto randomOffset = [] { return static_cast<float>(chance::randomNumber() % 25 - 12); };
  Sprite* star = addPicture("star", "UI_Resources/StyleBook/",
                            flyingIcon_->position() + Point{randomOffset(), randomOffset()}, zAboveAll - 1);
  constexpr float seconds = 0.8f;
  star->run(actions::sequence(
      {actions::together({actions::moveBy(seconds, {randomOffset(), -25}), actions::scaleTo(seconds, 0.1f),
                          actions::rotateTo(seconds, 120), actions::fadeOut(seconds)}),
       actions::removeNode()}));
}

/// Shows the new bonus of the shop's style, and then sends the request.
void UIStyleBook::finishAction() {
  // Indexed by ShopStyle::state. 0 means no sound.
  constexpr std::array sounds{0, 40, 40, 189, 190, 191, 192, 193};
  if (const int sound = sounds[static_cast<size_t>(shopStyle_.state)]) playEffect(sound);
  showStyleBonus();
  const auto growAndShrink = [] {
    return actions::sequence({actions::scaleTo(0.15f, 1.6f), actions::scaleTo(0.2f, 1)});
  };
  if (styleSign_) styleSign_->run(growAndShrink());
  bonusLabel_->run(growAndShrink());
  if (styleSign_ && shopStyle_.state > 0) {
    const char* pointPicture = isForBodyCare() ? "style_point_icon2-hd" : "style_point_icon";
    Sprite* point = addPicture(pointPicture, "UI_Resources/", styleSign_->position(), zAboveAll);
    point->run(actions::sequence(
        {actions::together({actions::scaleTo(0.4f, 3), actions::fadeOut(0.4f)}), actions::removeNode()}));
    sparkle(*this, styleSign_->position(), zAboveAll);
  }
  run(actions::sequence({actions::delay(0.9f), actions::call({this, &UIStyleBook::styling})}));
}

void UIStyleBook::styling() {
  const ChosenWork order = *std::exchange(chosenWork_, std::nullopt);
  BackToGamePlay();
  ZupSendDataStyleBook::callDataStyleBookOrder(*order.licence, clerkId_, order.customerCountIndex);
}
