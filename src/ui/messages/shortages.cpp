#include "src/ui/messages/shortages.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/DecoPop.h"
#include "src/data/ZupGameData.h"
#include "src/ui/messages/PopupXmlOneButton.h"

void shortages::showTooFewHearts(int missing) {
  PopupXmlOneButton::open(
      {.script = smallMessage::scriptWithHeart,
       .title = {smallMessage::raisedFirstLine, "하트가 부족하여 구매할 수 없습니다.", 12},
       .message = {smallMessage::raisedSecondLine, "더 많은 친구를 사귀어 하트를 모아보세요!", 12},
       .addContent = [missing](PopupXmlOneButton& popup) {
         popup.createSprite("sp_mtrl");  // the heart
         popup.addText(groupDigits(missing), 13, textColors::brown, {135, 73}, {0, 0});
       }});
}

namespace {

/// Returns advice for a player who needs more decoration points: usually to place more furniture. But the player's
/// level limits how many points count. If the limit is too low, the advice names the level that the player needs.
std::string adviceFor(int missing) {
  const int level = DecoPop::getLowestLevelFor(DecoPop::getCurrentPopPoint() + missing);
  return level > player().getM_level() ? MakeStr("레벨 %d부터 더 꾸밀 수 있어요!", level)
                                       : "샵에 더많은 가구를 배치해 보세요";
}

}  // namespace

void shortages::showTooLittleDecoration(int missing) {
  PopupXmlOneButton::open({.script = smallMessage::script,
                           .title = {smallMessage::raisedFirstLine, "샵 꾸미기 점수가 부족하여 구매할 수 없습니다."},
                           .message = {smallMessage::raisedSecondLine, adviceFor(missing)},
                           .addContent = [missing](PopupXmlOneButton& popup) {
                             popup.addPicture("deco_s-hd", "UI_Resources/", {119, 82});
                             popup.addText(groupDigits(missing), 13, textColors::brown, {135, 75}, {0, 0});
                           }});
}
