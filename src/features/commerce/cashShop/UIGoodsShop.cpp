#include "src/features/commerce/cashShop/UIGoodsShop.h"

#include <algorithm>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/cashShop/UICashGoldShop.h"
#include "src/features/commerce/cashShop/storePurchase.h"
#include "src/play/GameScene.h"
#include "src/ui/Adviser.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/UITabControl.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, sand{233, 199, 146}, newsColor{255, 236, 130}, grey{133, 133, 133};
constexpr int rows = 2, columnsInView = 3;
constexpr Size viewSize{480, 230};

}  // namespace

UIGoodsShop* UIGoodsShop::findOpenShop() {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return nullptr;
  auto* shop = gameScene->childByTag<UIGoodsShop>(inFront::cashShop);
  return shop ? shop : gameScene->childByTag<UIGoodsShop>(inFront::friendCashShop);
}

UIGoodsShop::UIGoodsShop(const std::vector<Page>& pages) : pages_(pages), tabs_(new UITabControl) {}

UIGoodsShop::~UIGoodsShop() = default;

void UIGoodsShop::openAtPage(int page) {
  storePurchase::setUnpaidCallback({this, &UIGoodsShop::onUnpaid});
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/cashshop.xml");
  addHeading("상 점");
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  textAboveBoxes_ = addText("", 10, sand, {240, 244});
  list_ = new cUICustomScroll(viewSize);
  list_->initScroll(columnsInView, /*itemTotal=*/0, rows);
  addChild(list_, 1);
  addChild(adviser_ = new Adviser({6, 0}));
  selectTab(page);
}

void UIGoodsShop::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &UIGoodsShop::BackToGamePlay});
  else if (id.starts_with("_sp_tab_")) addTab(id);
  else if (id == "_icon_gold" || id == "_icon_cash" || id == "_sp_sub_money") createSprite(id);
}

void UIGoodsShop::addTab(const std::string& id) {
  if (tabs_->size() == static_cast<int>(pages_.size())) return;  // the layout has room for more tabs
  const char* caption = pages_[tabs_->size()].caption;
  Sprite* background = addPicture("tab_off", "UI_Resources/Image_UI_CashGold/", getPositionControl(id), 0);
  if (background) {
    background->setAnchor({0, 0});
    uiutil::addText(*background, caption, 10, grey,
                    {background->size().width / 2, background->size().height / 2 - 2});
  }
  tabs_->addTab(createSpriteTabButton(id, caption, 11, white), {this, &UIGoodsShop::onTab});
}

void UIGoodsShop::onTab() {
  playEffect(ZupSoundManager::click);
  showPage();
}

void UIGoodsShop::selectTab(int page) {
  tabs_->initTab(std::clamp(page, 0, std::max(tabs_->size() - 1, 0)));
  showPage();
}

void UIGoodsShop::showNews(const std::string& text) {
  showPage();
  if (!text.empty()) setTextAboveBoxes(text, newsColor);
}

/// Shows a text above the boxes. A long one gets smaller, because it may contain the name of a friend.
void UIGoodsShop::setTextAboveBoxes(const std::string& text, Color color) {
  textAboveBoxes_->setText(text);
  textAboveBoxes_->setColor(color);
  uiutil::fitText(textAboveBoxes_, viewSize.width - 16);
}

void UIGoodsShop::showPageText() { setTextAboveBoxes(pages_[tabs_->currentIndex()].advice(), sand); }

void UIGoodsShop::showPage() {
  if (tabs_->currentIndex() < 0) return;
  const Page& page = pages_[tabs_->currentIndex()];
  showPageText();
  showGoods(page.listGoods ? page.listGoods() : goods::List{}, page.explanation);
  onPageShown(tabs_->currentIndex());
}

/// Shows the boxes in two rows, to be read from left to right. If there are only a few, they are centred. If there is
/// only one and it has an explanation, a person beside it says the explanation.
void UIGoodsShop::showGoods(const goods::List& articles, const char* explanation) {
  const int count = static_cast<int>(articles.size()), columns = (count + 1) / rows;
  const float width = UICashGoldShop::width, height = UICashGoldShop::height;
  const bool isExplained = count == 1 && *explanation;
  adviser_->say(isExplained ? explanation : "");
  const float adviserWidth = isExplained ? Adviser::width : 0;
  const float leftX = std::max((viewSize.width + adviserWidth - width * static_cast<float>(columns)) / 2, 6.f);
  list_->resizeScroll(columns * rows);
  for (int place = 0; place < columns * rows; ++place) {
    const int column = place / rows, row = place % rows, articleIndex = row * columns + column;
    if (articleIndex >= count) continue;
    auto* box = new UICashGoldShop(articles[articleIndex]);
    box->setCommand({this, &UIGoodsShop::onSelectDP});
    const float y = count == 1 ? (viewSize.height - height) / 2 : height * static_cast<float>(rows - 1 - row) + 4;
    box->setPosition({leftX + width * static_cast<float>(column), y});
    list_->addItem(box);
  }
}

/// Called when the player taps a box.
void UIGoodsShop::onSelectDP(cUICmdTarget* box) {
  playEffect(ZupSoundManager::click);
  // Removes the news about the last purchase.
  showPageText();
  static_cast<UICashGoldShop&>(*box).article().onTapped();
}

void UIGoodsShop::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
}
