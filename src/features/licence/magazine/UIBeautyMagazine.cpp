#include "src/features/licence/magazine/UIBeautyMagazine.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "engine/Label.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/features/licence/learning/goToLicence.h"
#include "src/features/licence/magazine/CStorePicker.h"
#include "src/features/licence/magazine/PopupMagazine.h"
#include "src/features/licence/magazine/UIBeautyMagazineDP.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/Portrait.h"
#include "src/ui/icons.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/mayTouch.h"
#include "src/ui/uiutil.h"

namespace {

using Order = LicenseSetInven::Order;

constexpr Rect magazineArea{112, 6, 362, 270};  // where a swipe turns the pages
constexpr Point spinePosition{293, 8};

const Screen magazineScreen({.state = inFront::beautyMagazine,
                             .opensFrom = Screen::ownShop,
                             .needsLoadedShop = true,
                             .coversShop = true,
                             .open = [](const Screen::Arguments& arguments) {  // the arguments of create()
                               Screen::show<UIBeautyMagazine>(arguments[0], arguments[1]);
                             }});

Sprite* addGlow(Sprite* button) {
  constexpr int frameCount = 4;
  Texture* filmStrip = ZupUtility::initTexture("license_reward_btn_on_ani", "UI_Resources/Image_UI_Legend/");
  if (button) button->run(actions::repeatForever(actions::animate(frames::split(filmStrip, 1, frameCount), 0.15f)));
  return button;
}

/// Turns a leaf: `front` folds up towards the spine, and then `back` unfolds on the other side, over the page that
/// was there.
void turnPage(Node& front, Node& back, Node& coveredPage) {
  using namespace actions;
  constexpr float halfTurnSeconds = 0.16f, narrowestScale = 0.01f;
  front.setZ(1);
  front.run(sequence({scaleTo(halfTurnSeconds, narrowestScale, 1), removeNode()}));
  back.setScale(narrowestScale, 1);
  back.run(sequence({delay(halfTurnSeconds), scaleTo(halfTurnSeconds, 1, 1)}));
  coveredPage.run(sequence({delay(2 * halfTurnSeconds), removeNode()}));
}

}  // namespace

UIBeautyMagazine* UIBeautyMagazine::create(int rewardLicence, int licenceSetId) {
  const LicenseSetData* rewardingSet =
      rewardLicence > 0 ? LicenseSetManager::getInstance()->getItemByRewardLcId(rewardLicence) : nullptr;
  return new UIBeautyMagazine(rewardingSet ? rewardingSet->SetNum : licenceSetId);
}

UIBeautyMagazine::UIBeautyMagazine(int licenceSetId)
    : UISortedScreen({{{Order::newFirst, "신규"},
                       {Order::rewardedFirst, "세트 완료"},
                       {Order::legendaryOnly, "전설만 보기"},
                       {Order::collectingFirst, "세트 수집 중"}}}),
      titleWheel_(new cUIPickerScroll({98, 5 * CStorePicker::height})),
      pageLayer_(new Node) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/magazine.xml");
  addHeading("뷰 티  매 거 진");
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  titleWheel_->initScroll(CStorePicker::height);
  titleWheel_->setPosition({7, 19});
  addChild(titleWheel_, 1);
  pageLayer_->setPosition(spinePosition);
  addChild(pageLayer_, 1);
  openAtSet(licenceSetId);
  // Until the server has sent what the player owns, the magazine is empty.
  callWhenFilled([this, licenceSetId] { openAtSet(licenceSetId); });
}

void UIBeautyMagazine::createControl(const SpriteResource& element) {
  constexpr int zAboveTitles = 100;
  const std::string& id = element.id;
  const bool isPicture = id == "btn_complete" || id.starts_with("sp_") || id.starts_with("menu_");
  const ZupSpriteTouch::TapCallback showReward{this, &UIBeautyMagazine::rewardFur};
  if (id == "btn_close") addButton(id, {this, &UIBeautyMagazine::BackToGamePlay});
  else if (id == "question") addHelpButton(id);
  else if (id == "btn_reward") elements_[id] = addButton(id, showReward, "세트 완성 보상 보기");
  else if (id == "btn_reward_on") elements_[id] = addGlow(addButton(id, showReward, "세트 완성 보상 받기"));
  else if (isPicture) elements_[id] = createSprite(id, zAboveTitles);
  else UISortedScreen::createControl(element);
}

void UIBeautyMagazine::onEnter() {
  UISortedScreen::onEnter();
  touches::addHandler(this, /*priority=*/0, /*swallows=*/true);  // the buttons and the wheel get touches first
}

const InvenLicenseSetInfo* UIBeautyMagazine::currentSet() const {
  return setIds_.empty() ? nullptr : LicenseSetInven::getInstance()->get(setIds_[currentSetIndex_]);
}

// The titles

void UIBeautyMagazine::openAtSet(int licenceSetId) {
  listTitles();
  currentSetIndex_ = std::max(indexOf(licenceSetId), 0);
  titleWheel_->setItem(currentSetIndex_);
  pageLayer_->removeAllChildren();
  showPages();
}

int UIBeautyMagazine::indexOf(int licenceSetId) const {
  const auto found = std::ranges::find(setIds_, licenceSetId);
  return found == setIds_.end() ? -1 : static_cast<int>(found - setIds_.begin());
}

void UIBeautyMagazine::refresh() { openAtSet(setIds_.empty() ? 0 : setIds_[currentSetIndex_]); }

void UIBeautyMagazine::listTitles() {
  setIds_.clear();
  titleWheel_->resizeScroll();  // removes all titles
  const float middleY = (titleWheel_->size().height - CStorePicker::height) / 2;
  std::vector<InvenLicenseSetInfo*> sets;
  // hasContent() returns whether the server has sent what the player owns. Until then, there are no titles.
  if (hasContent()) sets = LicenseSetInven::getInstance()->getSortedListMagazine(sortMode());
  for (const InvenLicenseSetInfo* ownedSet : sets) {
    const int index = static_cast<int>(setIds_.size());
    auto* title = new CStorePicker(*ownedSet->row);
    title->SetNewIcon(ownedSet->isNew);
    title->setPosition({0, middleY - CStorePicker::height * static_cast<float>(index)});
    title->setTag(index);
    title->setCommand({this, &UIBeautyMagazine::onMenuItem});
    titleWheel_->addItem(title);
    setIds_.push_back(ownedSet->number);
  }
  for (const char* part : {"menu_shadow", "menu_select"}) setElementVisible(part, !setIds_.empty());
}

void UIBeautyMagazine::onMenuItem(cUICmdTarget* title) { turnToSet(title->tag()); }

// The pages

void UIBeautyMagazine::turnToSet(int index) {
  if (index < 0 || index >= std::ssize(setIds_) || index == currentSetIndex_) return;
  if (auto* previousTitle = dynamic_cast<CStorePicker*>(titleWheel_->getItemIdx(currentSetIndex_)))
    previousTitle->SetNewIcon(false);
  const bool isForward = index > currentSetIndex_;
  currentSetIndex_ = index;
  titleWheel_->setItem(index);
  const Ptr<Node> oldLeftPage = leftPage_, oldRightPage = rightPage_;
  for (Node* turningPage : {leftPage_.get(), rightPage_.get()}) {  // they may still be turning
    turningPage->stopActions();
    turningPage->setScale(1);
  }
  showPages();
  if (isForward) turnPage(*oldRightPage, *leftPage_, *oldLeftPage);
  else turnPage(*oldLeftPage, *rightPage_, *oldRightPage);
}

void UIBeautyMagazine::showPages() {
  const InvenLicenseSetInfo* set = currentSet();
  leftPage_ = addPage(set && set->row->Legendary ? "cover_legend" : "cover", {1, 0});
  rightPage_ = addPage("list", {0, 0});
  if (set) {
    fillLeftPage(*set);
    fillRightPage(*set->row);
    LicenseSetInven::getInstance()->newCheckCompleted(set->number);  // the set is no longer new
  } else if (hasContent()) {
    const bool showsOnlyLegends = sortMode() == Order::legendaryOnly;
    uiutil::addText(*leftPage_,
                    showsOnlyLegends ? "전설 세트가 아직 없어요." : "라이선스를 배우면\n첫 페이지가 열려요!", 12,
                    textColors::brown, {88, 38});
    auto* guidePortrait = new Portrait(Portrait::guide);
    guidePortrait->setPosition({28, 72});
    guidePortrait->setScale(0.75f);
    leftPage_->addChild(guidePortrait);
  }
  updateRewardButton();
}

Sprite* UIBeautyMagazine::addPage(const std::string& picture, Point anchorPoint) {
  Sprite* page = uiutil::addPicture(*pageLayer_, picture, "UI_Resources/Magazine/", {});
  page->setAnchor(anchorPoint);
  return page;
}

void UIBeautyMagazine::fillLeftPage(const InvenLicenseSetInfo& set) {
  constexpr float middleX = 88, markDistance = 19;
  leftPage_->addChild(icons::licenceSet(*set.row, {middleX, 165}));
  float markX = middleX - 2 * markDistance;
  for (const bool isOwned : set.isOwned) {
    uiutil::addPicture(*leftPage_, isOwned ? "collected" : "missing", "UI_Resources/Magazine/", {markX, 54});
    markX += markDistance;
  }
}

void UIBeautyMagazine::fillRightPage(const LicenseSetData& set) {
  constexpr float rowHeight = 52;
  Point rowPosition{5, 211};
  for (const LicenseData* licence : LicenseInven::getInstance()->licencesOf(set)) {
    auto* row = new UIBeautyMagazineDP(*licence);
    row->setPosition(rowPosition);
    row->setCommand({this, &UIBeautyMagazine::onBtnMenuAction});
    rightPage_->addChild(row);
    rowPosition.y -= rowHeight;
  }
}

void UIBeautyMagazine::onBtnMenuAction(cUICmdTarget* row) {
  const LicenseData& licence = static_cast<UIBeautyMagazineDP&>(*row).licence();
  if (!licence.isLegend()) return goToLicence(licence);
  // A legend can't be learnt, so the magazine turns to the set whose reward is the legend. The list that only shows
  // legendary sets may not contain that set.
  const LicenseSetData* rewardingSet = LicenseSetManager::getInstance()->getItemByRewardLcId(licence.groupOrNumber());
  if (sortMode() == Order::legendaryOnly) sortBy(Order::newFirst);
  if (rewardingSet) turnToSet(indexOf(rewardingSet->SetNum));
}

bool UIBeautyMagazine::touchBegan(const Touch& touch) {
  touchStart_ = fromWindow(touch.point);
  return mayTouch(*this, touch.point) && magazineArea.contains(touchStart_);
}

void UIBeautyMagazine::touchEnded(const Touch& touch) {
  const Point swipe = fromWindow(touch.point) - touchStart_;
  constexpr float minSwipeWidth = 100, maxSwipeHeight = 50;
  if (std::abs(swipe.x) <= minSwipeWidth || std::abs(swipe.y) >= maxSwipeHeight) return;
  constexpr int pageSound = 25;
  playEffect(pageSound);
  turnToSet(currentSetIndex_ + (swipe.x < 0 ? 1 : -1));
}

// The reward

void UIBeautyMagazine::setElementVisible(const std::string& element, bool isVisible) {
  if (Sprite* sprite = elements_[element]) sprite->setVisible(isVisible);
}

void UIBeautyMagazine::updateRewardButton() {
  const InvenLicenseSetInfo* set = currentSet();
  const bool isTaken = set && set->isRewarded(), isNotTakenYet = set && !isTaken;
  setElementVisible("btn_complete", isTaken);
  setElementVisible("btn_reward", isNotTakenYet && !set->isCompleted());
  setElementVisible("btn_reward_on", isNotTakenYet && set->isCompleted());

  setElementVisible("sp_legend", isNotTakenYet && LicenceSetReward(*set->row).kind == LicenceSetReward::legend);
  setElementVisible("sp_legend_furniture",
                    isNotTakenYet && LicenceSetReward(*set->row).kind == LicenceSetReward::furnitureForLegendSet);
}

void UIBeautyMagazine::rewardFur() {
  const InvenLicenseSetInfo* set = currentSet();
  if (!set) return;
  playEffect(ZupSoundManager::click);
  Screen::showPopup(PopupMagazine::create(*set->row, set->isCompleted()), inFront::message);
}

void UIBeautyMagazine::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
}
