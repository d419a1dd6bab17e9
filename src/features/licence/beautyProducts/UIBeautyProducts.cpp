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
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/furniture/Furniture.h"

namespace {

constexpr int orderingStep = 1;  // the step of the tutorial in which the player orders beauty products

/// A list whose last column ends at the right edge of the view when the player has scrolled to the end. Otherwise
/// there would be a gap on the right, because the view is wider than three columns.
class ProductList : public cUICustomScroll {
 public:
  using cUICustomScroll::cUICustomScroll;

 protected:
  float viewEnd() const override { return size().width; }
};

/// `arguments`: the cabinet's key, the seconds until its delivery, its Furniture::State, and the ordered amount.
void onCabinetTapped(const Screen::Arguments& arguments) {
  const auto [cabinetKey, secondsLeft, cabinetState, orderedAmount] = arguments;
  QuestBook& quests = *QuestBook::getInstance();
  // Until the player has accepted this step of the tutorial, a tap does nothing. The first argument stands for a
  // finished step, the second one for an accepted step.
  if (!quests.IsQuestActive(orderingStep, orderingStep)) return;
  // If the step isn't finished although there is an order, the game was closed before the order was counted. So the
  // order is counted now. Otherwise such orders could fill the cabinets, and the player could never finish the step.
  if (cabinetState != Furniture::idle && quests.HoldScrollForQuest(orderingStep))
    quests.Change_Quest_Value(QuestKind::productsOrdered, /*product=*/0, /*amount=*/1);
  QuestGuide::getInstance()->HideArrowPositon();
  // When an order arrives, its state becomes `deliveryArrived`. This doesn't happen if the table contains no products
  // with the ordered amount. Such an order would stay on its way forever, so the player can order again.
  if (cabinetState == Furniture::idle || (cabinetState == Furniture::ordered && secondsLeft <= 0)) {
    if (Screen::show<UIBeautyProducts>(cabinetKey)) QuestGuide::getInstance()->SetArrowPosition();
  } else if (cabinetState == Furniture::ordered) {
    Screen::showPopup(PopupBeautyProductsQuickBuy::create(secondsLeft, orderedAmount), inFront::question);
  } else if (cabinetState == Furniture::deliveryArrived) {
    if (player().areCabinetsFull()) return void(PopupXmlOneButton::open(licenceMessages::cabinetFull));
    cabinetOrder::endOrder(cabinetOrder::takeDelivery, /*cash=*/0, orderedAmount);
    // Ignores taps that follow quickly. Otherwise a second tap on the empty cabinet would open the order screen.
    touches::ignoreHastyTaps();
  } else if (cabinetState == Furniture::returned) {
    PopupBeautyProductsCbc::askToBuyBack(orderedAmount);
  }
}

const Screen beautyProductsScreen({.state = inFront::beautyProducts, .coversShop = true, .open = onCabinetTapped});

}  // namespace

UIBeautyProducts::UIBeautyProducts(int cabinetKey) : cabinetKey_(cabinetKey) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/order.xml");
  addHeading("미 용 재 료  주 문");
  addChild(new MoneyDisplay({Money::gold, Money::cash, Money::beautyProducts}));
  addCards();
}

void UIBeautyProducts::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &UIBeautyProducts::BackToGamePlay});
}

void UIBeautyProducts::addCards() {
  constexpr int rows = 2, columnsInView = 3;
  constexpr float lowerY = 4, upperY = 142, listX = 6;
  const auto& allProducts = BeautyMtrlManager::getInstance()->getList();
  auto* list = new ProductList({474, 284}, orderingStep);  // can't be scrolled in this step
  list->setPosition({listX, 0});
  list->initScroll(columnsInView, static_cast<int>(allProducts.size()), rows);
  addChild(list, 1);
  int index = 0;
  for (const BeautyMtrlData* products : allProducts) {
    auto* card = new UIBeautyProductsDP(*products);
    card->setScale(1);  // the whole screen is already scaled
    card->setPosition({static_cast<float>(index / rows) * UIBeautyProductsDP::width, index % rows ? lowerY : upperY});
    card->setCommand({this, &UIBeautyProducts::onSelectBeautyProductsDPBox});
    list->addItem(card);
    ++index;
  }
}

void UIBeautyProducts::onSelectBeautyProductsDPBox(cUICmdTarget* card) {
  const BeautyMtrlData& products = static_cast<UIBeautyProductsDP&>(*card).products();
  if (player().areCabinetsFull()) {
    PopupXmlOneButton::open(licenceMessages::cabinetFullForOrder);
    return;
  }
  const Price price{Money::gold, products.Gold};
  if (!price.canPay()) return price.offerMoreMoney();
  BackToGamePlay();
  QuestGuide::getInstance()->HideArrowPositon();
  ZupSendDataBeautyProducts::callDataBeautyProductsOrder(cabinetKey_, products);
  PopupBeautyProductsNotice::open(products);
}

void UIBeautyProducts::BackToGamePlay() {
  playEffect(ZupSoundManager::openedOrClosed);
  returnToShop();
}
