#include "src/features/licence/beautyProducts/UIBeautyProducts.h"

#include "engine/Touches.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsCbc.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsQuickBuy.h"
#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/beautyProducts/shelfOrder.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Purse.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

/// A list that can be moved until its last column is at the right edge of the view.
class ProductList : public cUICustomScroll {
 public:
  using cUICustomScroll::cUICustomScroll;

 protected:
  float viewEnd() const override { return size().width; }
};

/// Called when the player taps a shelf. `arguments` contains the shelf's key, the seconds until its delivery, its
/// state (a BeautyProducts) and the ordered amount.
void onShelfTapped(const Screen::Arguments& arguments) {
  const auto [shelfKey, secondsLeft, shelfState, orderedAmount] = arguments;
  constexpr int tutorialStep = 1;
  QuestBook& quests = *QuestBook::getInstance();
  if (!quests.IsQuestActive(tutorialStep, tutorialStep)) return;
  // The game was closed before the tutorial counted this order, so it is counted now. Otherwise such orders could
  // fill the shelves, and the player could neither order more nor finish the tutorial.
  if (shelfState != orderProducts && quests.HoldScrollForQuest(tutorialStep))
    quests.Change_Quest_Value(QuestKind::productsOrdered, 0, 1);
  QuestGuide::getInstance()->HideArrowPositon();
  if (shelfState == orderProducts || (shelfState == productsComing && secondsLeft <= 0)) {
    if (Screen::show<UIBeautyProducts>(shelfKey)) QuestGuide::getInstance()->SetArrowPosition();
  } else if (shelfState == productsComing) {
    Screen::showPopup(PopupBeautyProductsQuickBuy::create(secondsLeft, orderedAmount), inFront::question);
  } else if (shelfState == gatherProducts) {
    if (player().areShelvesFull()) return void(PopupXmlOneButton::open(licenceMessages::shelfFull));
    shelfOrder::endOrder(shelfOrder::takeDelivery, 0, orderedAmount);
    touches::mustBeRead();  // a quick second tap would open the order screen
  } else if (shelfState == productsReturned) {
    PopupBeautyProductsCbc::askToRestore(orderedAmount);
  }
}

const Screen beautyProductsScreen({.state = inFront::beautyProducts, .coversShop = true, .open = onShelfTapped});

}  // namespace

UIBeautyProducts::UIBeautyProducts(int shelfKey) : shelfKey_(shelfKey) {
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/order.xml");
  addHeading("미 용 재 료  주 문");
  addChild(new Purse({Money::gold, Money::cash, Money::beautyMaterials}));
  addBoxes();
}

void UIBeautyProducts::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &UIBeautyProducts::BackToGamePlay});
}

void UIBeautyProducts::addBoxes() {
  constexpr int rows = 2, columnsInView = 3;
  constexpr float lowerY = 4, upperY = 142, listX = 6;
  const auto& materials = BeautyMtrlManager::getInstance()->getList();
  constexpr int tutorialStep = 1;  // the tutorial step in which the list can't be moved
  auto* list = new ProductList({474, 284}, tutorialStep);
  list->setPosition({listX, 0});
  // One more than there are, so that an odd number doesn't lose its last column.
  list->initScroll(columnsInView, static_cast<int>(materials.size()) + 1, rows);
  addChild(list, 1);
  int place = 0;
  for (const BeautyMtrlData* material : materials) {
    auto* box = new UIBeautyProductsDP(*material);
    box->setScale(1);  // the whole screen is already scaled
    box->setPosition({static_cast<float>(place / rows) * UIBeautyProductsDP::width, place % rows ? lowerY : upperY});
    box->setCommand({this, &UIBeautyProducts::onSelectBeautyProductsDPBox});
    list->addItem(box);
    ++place;
  }
}

void UIBeautyProducts::onSelectBeautyProductsDPBox(cUICmdTarget* box) {
  const BeautyMtrlData& material = static_cast<UIBeautyProductsDP&>(*box).material();
  if (player().areShelvesFull()) {
    PopupXmlOneButton::open(licenceMessages::shelfFullForOrder);
    return;
  }
  const Price price{Money::gold, material.Gold};
  if (!price.canPay()) return price.offerMore();
  const int shelfKey = shelfKey_;
  BackToGamePlay();
  QuestGuide::getInstance()->HideArrowPositon();
  ZupSendDataBeautyProducts::callDataBeautyProductsOrder(shelfKey, material);
  PopupBeautyProductsNotice::open(material);
}

void UIBeautyProducts::BackToGamePlay() {
  playEffect(ZupSoundManager::popup);
  returnToShop();
}
