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
#include "src/ui/Purse.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/Portrait.h"
#include "src/ui/icons.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/mayTouch.h"
#include "src/ui/uiutil.h"

namespace {

using Order = LicenseSetInven::Order;

constexpr Rect magazine{112, 6, 362, 270};
constexpr Point spine{293, 8};

const Screen screen({.state = inFront::beautyMagazine,
                     .from = Screen::shop,
                     .waitsForShop = true,
                     .coversShop = true,
                     .open = [](const Screen::Arguments& to) {  // a licence's key, or 0 and a set
                       Screen::show<UIBeautyMagazine>(to[0], to[1]);
                     }});

Sprite* glowing(Sprite* button) {
  constexpr int frames = 4;
  Texture* film = ZupUtility::initTexture("license_reward_btn_on_ani", "UI_Resources/Image_UI_Legend/");
  if (button) button->run(actions::forever(actions::animate(frames::cut(film, 1, frames), 0.15f)));
  return button;
}

/// Turns a leaf: `front` folds up towards the spine, and then `back` unfolds on the other side, over the page that
/// was there.
void turnLeaf(Node& front, Node& back, Node& covered) {
  using namespace actions;
  constexpr float half = 0.16f, edge = 0.01f;
  front.setZ(1);
  front.run(sequence({scaleTo(half, edge, 1), leave()}));
  back.setScale(edge, 1);
  back.run(sequence({delay(half), scaleTo(half, 1, 1)}));
  covered.run(sequence({delay(2 * half), leave()}));
}

}  // namespace

UIBeautyMagazine* UIBeautyMagazine::create(int licence, int set) {
  const LicenseSetData* its = licence > 0 ? LicenseSetManager::getInstance()->getItemByRewardLcId(licence) : nullptr;
  return new UIBeautyMagazine(its ? its->SetNum : set);
}

UIBeautyMagazine::UIBeautyMagazine(int set)
    : UISortedScreen({{{Order::byNews, "신규"},
                       {Order::rewardedFirst, "세트 완료"},
                       {Order::legendaryOnly, "전설만 보기"},
                       {Order::collectingFirst, "세트 수집 중"}}}),
      titles_(new cUIPickerScroll({98, 5 * CStorePicker::height})),
      paper_(new Node) {
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/magazine.xml");
  addHeading("뷰 티  매 거 진");
  addChild(new Purse({Money::gold, Money::cash}));
  titles_->initScroll(CStorePicker::height);
  titles_->setPosition({7, 19});
  addChild(titles_, 1);
  paper_->setPosition(spine);
  addChild(paper_, 1);
  openOn(set);
  onceFilled([this, set] { openOn(set); });
}

void UIBeautyMagazine::createControl(const SpriteResource& element) {
  constexpr int overTitles = 100;
  const std::string& id = element.id;
  const bool isMark = id == "btn_complete" || id.starts_with("sp_") || id.starts_with("menu_");
  const ZupSpriteTouch::Tapped showReward{this, &UIBeautyMagazine::rewardFur};
  if (id == "btn_close") addButton(id, {this, &UIBeautyMagazine::BackToGamePlay});
  else if (id == "question") addHelpButton(id);
  else if (id == "btn_reward") elements_[id] = addButton(id, showReward, "세트 완성 보상 보기");
  else if (id == "btn_reward_on") elements_[id] = glowing(addButton(id, showReward, "세트 완성 보상 받기"));
  else if (isMark) elements_[id] = createSprite(id, overTitles);
  else UISortedScreen::createControl(element);
}

void UIBeautyMagazine::onEnter() {
  UISortedScreen::onEnter();
  touches::add(this, 0, true);  // the buttons and the wheel get touches first
}

const InvenLicenseSetInfo* UIBeautyMagazine::shown() const {
  return sets_.empty() ? nullptr : LicenseSetInven::getInstance()->get(sets_[page_]);
}

// The titles

void UIBeautyMagazine::openOn(int set) {
  listTitles();
  page_ = std::max(pageOf(set), 0);
  titles_->setItem(page_);
  paper_->removeAllChildren();
  layOut();
}

int UIBeautyMagazine::pageOf(int set) const {
  const auto page = std::ranges::find(sets_, set);
  return page == sets_.end() ? -1 : static_cast<int>(page - sets_.begin());
}

void UIBeautyMagazine::refresh() { openOn(sets_.empty() ? 0 : sets_[page_]); }

void UIBeautyMagazine::listTitles() {
  sets_.clear();
  titles_->resizeScroll();
  const float middle = (titles_->size().height - CStorePicker::height) / 2;
  std::vector<InvenLicenseSetInfo*> sets;
  if (isFilled()) sets = LicenseSetInven::getInstance()->getSortedListMagazine(sortMode());
  for (const InvenLicenseSetInfo* own : sets) {
    const int place = static_cast<int>(sets_.size());
    auto* title = new CStorePicker(*own->row);
    title->SetNewIcon(own->isNew);
    title->setPosition({0, middle - CStorePicker::height * static_cast<float>(place)});
    title->setTag(place);
    title->setCommand({this, &UIBeautyMagazine::onMenuItem});
    titles_->addItem(title);
    sets_.push_back(own->number);
  }
  for (const char* part : {"menu_shadow", "menu_select"}) show(part, !sets_.empty());
}

void UIBeautyMagazine::onMenuItem(cUICmdTarget* title) { turnTo(title->tag()); }

// The pages

void UIBeautyMagazine::turnTo(int page) {
  if (page < 0 || page >= std::ssize(sets_) || page == page_) return;
  if (auto* read = dynamic_cast<CStorePicker*>(titles_->getItemIdx(page_))) read->SetNewIcon(false);
  const bool isOnward = page > page_;
  page_ = page;
  titles_->setItem(page);
  const Ptr<Node> oldCover = cover_, oldList = list_;
  for (Node* side : {cover_.get(), list_.get()}) {  // they may still be turning
    side->stopActions();
    side->setScale(1);
  }
  layOut();
  if (isOnward) turnLeaf(*oldList, *cover_, *oldCover);
  else turnLeaf(*oldCover, *list_, *oldList);
}

void UIBeautyMagazine::layOut() {
  const InvenLicenseSetInfo* set = shown();
  cover_ = addSide(set && set->row->Legendary ? "cover_legend" : "cover", {1, 0});
  list_ = addSide("list", {0, 0});
  if (set) {
    fillCover(*set);
    fillList(*set->row);
    LicenseSetInven::getInstance()->newCheckCompleted(set->number);
  } else if (isFilled()) {
    const bool seeksLegends = sortMode() == Order::legendaryOnly;
    uiutil::addText(*cover_, seeksLegends ? "전설 세트가 아직 없어요." : "라이선스를 배우면\n첫 페이지가 열려요!", 12,
                    ink::brown, {88, 38});
    auto* model = new Portrait(Portrait::guide);
    model->setPosition({28, 72});
    model->setScale(0.75f);
    cover_->addChild(model);
  }
  showReward();
}

Sprite* UIBeautyMagazine::addSide(const std::string& paper, Point spine) {
  Sprite* side = uiutil::addPicture(*paper_, paper, "UI_Resources/Magazine/", {});
  side->setAnchor(spine);
  return side;
}

void UIBeautyMagazine::fillCover(const InvenLicenseSetInfo& set) {
  constexpr float middle = 88, step = 19;
  cover_->addChild(icons::licenceSet(*set.row, {middle, 165}));
  float x = middle - 2 * step;
  for (const bool isOwned : set.isOwned) {
    uiutil::addPicture(*cover_, isOwned ? "collected" : "missing", "UI_Resources/Magazine/", {x, 54});
    x += step;
  }
}

void UIBeautyMagazine::fillList(const LicenseSetData& set) {
  constexpr float step = 52;
  Point place{5, 211};
  for (const LicenseData* licence : LicenseInven::getInstance()->licencesOf(set)) {
    auto* row = new UIBeautyMagazineDP(*licence);
    row->setPosition(place);
    row->setCommand({this, &UIBeautyMagazine::onBtnMenuAction});
    list_->addChild(row);
    place.y -= step;
  }
}

void UIBeautyMagazine::onBtnMenuAction(cUICmdTarget* row) {
  const LicenseData& licence = static_cast<UIBeautyMagazineDP&>(*row).licence();
  if (!licence.isLegend()) return goToLicence(licence);
  const LicenseSetData* source = LicenseSetManager::getInstance()->getItemByRewardLcId(licence.key());
  if (sortMode() == Order::legendaryOnly) sortBy(Order::byNews);
  if (source) turnTo(pageOf(source->SetNum));
}

bool UIBeautyMagazine::touchBegan(const Touch& touch) {
  touchStart_ = fromWindow(touch.point);
  return mayTouch(*this, touch.point) && magazine.contains(touchStart_);
}

void UIBeautyMagazine::touchEnded(const Touch& touch) {
  const Point way = fromWindow(touch.point) - touchStart_;
  if (std::abs(way.x) <= 100 || std::abs(way.y) >= 50) return;
  constexpr int rustle = 25;
  playEffect(rustle);
  turnTo(page_ + (way.x < 0 ? 1 : -1));
}

// The reward

void UIBeautyMagazine::show(const std::string& element, bool isVisible) {
  if (Sprite* sprite = elements_[element]) sprite->setVisible(isVisible);
}

void UIBeautyMagazine::showReward() {
  const InvenLicenseSetInfo* set = shown();
  const bool isTaken = set && set->isRewarded(), isDue = set && !isTaken;
  show("btn_complete", isTaken);
  show("btn_reward", isDue && !set->isCompleted());
  show("btn_reward_on", isDue && set->isCompleted());

  show("sp_legend", isDue && SetReward(*set->row).kind == SetReward::legend);
  show("sp_legend_furniture", isDue && SetReward(*set->row).kind == SetReward::furnitureOfLegends);
}

void UIBeautyMagazine::rewardFur() {
  const InvenLicenseSetInfo* set = shown();
  if (!set) return;
  playEffect(ZupSoundManager::click);
  Screen::popUp(PopupMagazine::create(*set->row, set->isCompleted()), inFront::message);
}

void UIBeautyMagazine::BackToGamePlay() {
  playEffect(ZupSoundManager::popup);
  returnToShop();
}
