#include "src/features/social/recommending/recommendMessages.h"

#include "src/data/ZupGameData.h"
#include "src/features/social/recommending/ZupSendDataRecommendation.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

using Popup = PopupXmlOneButton;

constexpr Color blue{0, 72, 115}, brightBlue{13, 94, 151};

const Screen recommendationScreen({.state = inFront::recommendation, .hud = Screen::asBefore, .open = [](auto&) {
                                     recommendMessages::showRecommendedPlayers();
                                   }});

/// A message about the cash for a recommendation. Its first line is the person's name, followed by `text`, which
/// begins with the title 님 (Mr. or Ms.).
XmlMessage bonusMessage(const std::string& name, const char* text, const char* cash,
                        const std::function<void(Popup& popup)>& addMore) {
  return {.script = "UI_Resources/popup_recommend_cash.xml",
          .addContent =
              [=](Popup& popup) {
                constexpr float width = 236;
                uiutil::fitText(popup.addText(shortenNameBeforeTitle(name) + text, 11, textColors::brown, {138, 132}),
                                width);
                popup.createSprite("image_cash_bg");
                popup.createSprite("image_cash");
                popup.addText(cash, 18, brightBlue, {160, 97});
                addMore(popup);
              },
          .state = inFront::recommendation};
}

/// Says that somebody has named this player as the recommender.
XmlMessage recommendedPlayerMessage(const recommendFriendinfo& newcomer) {
  return bonusMessage(newcomer.name, "님이 추천해 주셨어요.", "10", [](Popup& popup) {
    popup.addText("추천인 이벤트 보너스 캐쉬를 드립니다.", 10, textColors::brown, {138, 73});
    popup.addText("추천인 이벤트 보너스는 최대 3회까지 받으실 수 있습니다.", 8, textColors::brown, {138, 60});
  });
}

}  // namespace

void recommendMessages::showNicknameMissing(const std::function<void()>& onOk) {
  Popup::open({.script = smallMessage::script,
               .message = {{.position = {138, 96}}, "닉네임을 입력해 주세요.", 11},
               .onOk = onOk,
               .state = inFront::recommendation});
}

/// Shows the cash that the player gets for naming the recommender.
void recommendMessages::showBonus(const std::string& recommender) {
  Popup::open(bonusMessage(recommender, "님에게 추천 보너스가 지급되었습니다.", "5", [](Popup& popup) {
    uiutil::addTextLine(
        popup, {{"*친구 추천하시고 ", textColors::brown}, {"10캐쉬", blue}, {"도 받으세요.", textColors::brown}}, 9,
        {138, 64}, Popup::zAboveScript);
  }));
}

void recommendMessages::showRecommendedPlayers() {
  std::vector<XmlMessage> messages;
  for (const recommendFriendinfo& person : player().getRcommendFriend()) {
    ZupSendDataSocial::callRecommendCash(person.reward);
    messages.push_back(recommendedPlayerMessage(person));
  }
  Popup::openInTurn(std::move(messages), [] { callIfOpen(&HudFriends::hideRecommendIcon); });
}
