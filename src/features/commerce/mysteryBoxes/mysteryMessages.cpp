#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"

#include "engine/Actions.h"
#include "engine/Particles.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/koreanParticle.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItemDP.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/ui/Screen.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Mysterybox/";
constexpr Color violet{114, 44, 180};

void addKeyPictures(PopupOneButton& popup) {
  popup.addPicture("mystery_popup_img-hd", folder, {232, 125});
  popup.addPicture("mystery_popup_lion-hd", folder, {76, 103.5f});
  popup.addPicture("title_mysterybox-hd", folder, {180, 255});
  popup.addLabel("황금열쇠", 12, violet, {145, 216});
  popup.addLabel("를 획득했어요!", 12, textColors::brown, {207, 216});
}

const NumberedMessages messages({{.kind = PopupManager::goldenKeyFound,
                                  .message = "하루 한 번만 얻을 수 있는 특별한 아이템이에요!",
                                  .onOk = [] { Screen::open(inFront::mysteryShop); },
                                  .title = "",
                                  .buttonCaption = "미스테리샵 보러가기",
                                  .textPosition = {180, 201},
                                  .addContent = addKeyPictures,
                                  .window = {.image = "popup_L-hd",
                                             .textBox = {324, 30},
                                             .fontSize = 12,
                                             .buttonPicture = "UI_Resources/btn_large-hd",
                                             .captionColor = textColors::brown,
                                             .buttonPosition = {180, 27}}}});

const XmlMessages xmlMessages({{.kind = mysteryMessages::boxStaysShut,
                                .script = smallMessage::scriptWithHeart,
                                .title = {smallMessage::firstLine, "미스테리 박스 라이선스를"},
                                .message = {smallMessage::secondLine, "모두 보유하고 있습니다."}}});

constexpr int zAboveBox = PopupXmlOneButton::zAboveScript;
constexpr Point boxRimPosition{240, 138};

/// Lets a prize jump from the box to its place. Gold and experience consist of many icons, which jump one after the
/// other. `delaySeconds` is how much later than the first icon this one jumps.
void jumpOutOfBox(Node& prize, Point endPosition, float delaySeconds) {
  using namespace actions;
  prize.setScale(0);
  prize.setPosition(boxRimPosition + (endPosition - boxRimPosition) * 0.3f);
  prize.run(sequence({delay(0.3f + delaySeconds), together({jumpTo(0.45f, endPosition, 26, 1),
                                                            sequence({scaleTo(0.3f, 1.2f), scaleTo(0.15f, 1)})})}));
}

/// Shows the prize with its card from the box.
void showCard(PopupXmlOneButton& popup, int shop, const BoxItemsData& item) {
  auto* card = new GameSceneMysteryBoxItemDP(shop, item);
  card->loadSprite();
  card->setBtnInfoVisible(false);
  card->setAnchor({0.5f, 0.5f});
  jumpOutOfBox(*card, popup.getPositionControl(boxShops::elementIds[shop]), 0);
  popup.addChild(card, zAboveBox);
}

/// Shows a prize that has no card in the box.
void showPrizeIcon(PopupXmlOneButton& popup, int shop, const BoxPrize::Look& look) {
  popup.createSprite(boxShops::elementIds[shop]);
  const Point cardPosition = popup.getPositionControl(boxShops::elementIds[shop]);
  popup.addPicture(look.icon, "", cardPosition + Point{45, 52})->setScale(1.5f);
  popup.addText(look.name, 10, {255, 255, 255}, cardPosition + Point{45, 106});
}

/// Shows gold or experience as a heap of icons that overflows the box, with the amount above it.
void showHeap(PopupXmlOneButton& popup, const std::string& icon, int amount) {
  constexpr int rows = 5;
  constexpr float iconDistance = 19, rowHeight = 12.5f;
  float delaySeconds = 0;
  const auto addIcon = [&](Point endPosition) {
    jumpOutOfBox(*popup.addPicture(icon, "", boxRimPosition, zAboveBox), endPosition, delaySeconds);
    delaySeconds += 0.03f;
  };
  // The first icons lie beside the box, and the others form a pyramid on it.
  for (const Point offset : {Point{-106, -44}, {-83, -46}, {92, -46}, {-95, -32}, {116, -43}, {-60, -45}})
    addIcon(boxRimPosition + offset);
  for (int row = 0; row < rows; ++row)
    for (int i = 0; i < rows - row; ++i) {
      const float fromMiddle = static_cast<float>(i) - static_cast<float>(rows - 1 - row) / 2;
      addIcon(boxRimPosition + Point{fromMiddle * iconDistance, static_cast<float>(row) * rowHeight + 2});
    }
  // `newLevel` only chooses the font. Its digit 1 is narrow, and the picture of this digit is empty on the left.
  constexpr float digitGap = -9, offsetForOne = 8;
  auto* number = new SpriteNumberFont(amount, SpriteNumberFont::newLevel, digitGap, SpriteNumberFont::leftAligned);
  const float leftOffset = IntToStr(amount).starts_with('1') ? offsetForOne : 0;
  // getNumberWidth() also counts a gap after the last digit, which is subtracted here.
  number->setPosition({(digitGap - leftOffset - static_cast<float>(number->getNumberWidth())) / 2, 0});
  auto* numberHolder = new Node;
  numberHolder->addChild(number);
  numberHolder->setPosition(boxRimPosition + Point{0, 76});
  numberHolder->setScale(0);
  numberHolder->run(actions::sequence(
      {actions::delay(0.3f + delaySeconds), actions::scaleTo(0.2f, 0.85f), actions::scaleTo(0.12f, 0.7f)}));
  popup.addChild(numberHolder, zAboveBox);
}

/// Shows the open box with rays and stars.
void celebrate(PopupXmlOneButton& popup, int shop) {
  popup.showRays();
  if (Sprite* box = popup.createSprite("sp_box"))
    box->setTexture(ZupUtility::initTexture("open" + IntToStr(shop + 1), folder));
  Particles* stars = ZupUtility::particleWithFile("Particles/Prize");
  if (!stars) return;
  stars->setPosition(boxRimPosition);
  constexpr int behindPrize = 10;
  popup.addChild(stars, behindPrize);
}

}  // namespace

void mysteryMessages::showKeysMissing() { PopupXmlOneButton::openWithText(boxStaysShut, "열쇠가 부족합니다.", ""); }

void mysteryMessages::showPrize(int shop, const BoxPrize& prize) {
  constexpr int rarePrizeSound = 194;
  const BoxPrize::Look look = prize.look();
  const BoxItemsData* item = BoxItemsDataManager::getInstance()->getItemByImageNameAndType(shop, look.picture);
  const std::string receivedText = koreanParticle(look.name, "을", "를") + " 받았습니다!";
  PopupXmlOneButton::open({.kind = prizeWon,
                           .script = "UI_Resources/mysterybox_reward.xml",
                           .addContent =
                               [=](PopupXmlOneButton& popup) {
                                 constexpr Point textPosition{240, 62};
                                 celebrate(popup, shop);
                                 if (item) showCard(popup, shop, *item);
                                 else if (prize.isAmount()) showHeap(popup, look.icon, prize.numberOrAmount);
                                 else showPrizeIcon(popup, shop, look);
                                 uiutil::addTextLine(popup,
                                                     {{look.name, look.nameColor}, {receivedText, {255, 255, 255}}},
                                                     13, textPosition, zAboveBox);
                               },
                           .sound = item && item->Mark > 0 ? rarePrizeSound : ZupSoundManager::itemReceived});
}
