#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"

#include "engine/Actions.h"
#include "src/app/Josa.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItemDP.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/play/ActivitySave.h"
#include "src/ui/MessageKind.h"
#include "src/ui/PopupManager.h"
#include "src/ui/PopupOneButton.h"
#include "src/ui/PopupXmlOneButton.h"

namespace {

constexpr Color violet{114, 44, 180};

void showKey(PopupOneButton& popup) {
  constexpr char folder[] = "UI_Resources/Image_UI_Mysterybox/";
  popup.addPicture("mystery_popup_img-hd", folder, {232, 125});
  popup.addPicture("mystery_popup_lion-hd", folder, {76, 115});
  popup.addPicture("title_mysterybox-hd", folder, {180, 255});
  popup.addLabel("황금열쇠", 12, violet, {145, 221});
  popup.addLabel("를 획득했어요!", 12, ink::brown, {207, 221});
}

const Messages messages({{.kind = PopupManager::goldenKey,
                          .message = "하루 한 번만 얻을 수 있는 특별한 아이템이에요!",
                          .onOk =
                              [] { ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::mysteryShop); },
                          .title = "",
                          .button = "미스테리샵 보러가기",
                          .place = {180, 206},
                          .show = showKey,
                          .window = {.image = "popup_L-hd",
                                     .textBox = {324, 30},
                                     .textSize = 12,
                                     .button = "UI_Resources/btn_large-hd",
                                     .caption = ink::brown,
                                     .buttonPlace = {180, 27}}}});

const XmlMessages notices({{.kind = mysteryMessages::boxStaysShut,
                            .script = smallMessage::withHeart,
                            .title = {smallMessage::first, "미스테리 박스 라이선스를"},
                            .message = {smallMessage::second, "모두 보유하고 있습니다."}}});

/// As it lay in the box.
void showCard(PopupXmlOneButton& popup, int shop, const BoxItemsData& item) {
  auto* card = new GameSceneMysteryBoxItemDP(shop, item);
  card->loadSprite();
  card->setBtnInfoVisible(false);
  card->setPosition(popup.getPositionControl(boxShops::elements[shop]));
  card->setAnchor({0.5f, 0.5f});
  card->setScale(0);
  card->run(actions::sequence({actions::delay(0.3f), actions::scaleTo(0.2f, 1.25f), actions::scaleTo(0.12f, 1)}));
  popup.addChild(card, PopupXmlOneButton::overScript);
}

void showSign(PopupXmlOneButton& popup, int shop, const BoxPrize::Look& look) {
  popup.createSprite(boxShops::elements[shop]);
  const Point card = popup.getPositionControl(boxShops::elements[shop]);
  popup.addPicture(look.icon, "", card + Point{45, 52});
  popup.addText(look.name, 10, {255, 255, 255}, card + Point{45, 106});
}

}  // namespace

void mysteryMessages::showNoKey() { PopupXmlOneButton::notice(boxStaysShut, "열쇠가 부족합니다.", ""); }

void mysteryMessages::showPrize(int shop, const BoxPrize& prize) {
  constexpr int won = 4, splendid = 194;
  const BoxPrize::Look look = prize.look();
  const BoxItemsData* item = BoxItemsDataManager::getInstance()->getItemByImageNameAndType(shop, look.picture);
  const std::string news = josa(look.name, "을", "를") + " 받았습니다!";
  PopupXmlOneButton::open({.kind = 39,
                           .script = "UI_Resources/mysterybox_reward.xml",
                           .title = {{.at = {230, 120}, .color = look.color, .anchor = {1, 0.5f}}, look.name, 12},
                           .message = {{.at = {230, 120}, .color = {}, .anchor = {0, 0.5f}}, news, 12},
                           .show =
                               [=](PopupXmlOneButton& popup) {
                                 popup.showGlow();
                                 if (item) showCard(popup, shop, *item);
                                 else showSign(popup, shop, look);
                               },
                           .sound = item && item->Mark > 0 ? splendid : won});
}
