#include "src/features/social/recommending/recommendMessages.h"

#include "src/data/ZupGameData.h"
#include "src/features/social/recommending/ZupSendDataRecommendation.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/tellScreen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/nameInText.h"
#include "src/ui/uiutil.h"

namespace {

using Popup = PopupXmlOneButton;

constexpr Color blue{0, 72, 115}, brightBlue{13, 94, 151};

const Screen recommendation({.state = inFront::recommendation, .hud = Screen::asBefore, .open = [](auto&) {
                               recommendMessages::showNewcomers();
                             }});

/// A message with a person's name, an amount of cash, and whatever `addMore` adds.
XmlMessage bonus(const std::string& name, const char* what, const char* cash,
                 const std::function<void(Popup& popup)>& addMore) {
  return {.kind = inFront::recommendation,
          .script = "UI_Resources/popup_recommend_cash.xml",
          .show =
              [=](Popup& popup) {
                constexpr float width = 236;
                uiutil::fitText(popup.addText(nameBeforeTitle(name) + what, 11, ink::brown, {138, 132}), width);
                popup.createSprite("image_cash_bg");
                popup.createSprite("image_cash");
                popup.addText(cash, 18, brightBlue, {160, 97});
                addMore(popup);
              },
          .state = inFront::recommendation};
}

XmlMessage newcomer(const recommendFriendinfo& newcomer) {
  return bonus(newcomer.name, "님이 추천해 주셨어요.", "10", [](Popup& popup) {
    popup.addText("추천인 이벤트 보너스 캐쉬를 드립니다.", 10, ink::brown, {138, 73});
    popup.addText("추천인 이벤트 보너스는 최대 3회까지 받으실 수 있습니다.", 8, ink::brown, {138, 60});
  });
}

}  // namespace

void recommendMessages::showNoName(const std::function<void()>& then) {
  Popup::open({.kind = inFront::recommendation,
               .script = smallMessage::script,
               .message = {{.at = {138, 96}}, "닉네임을 입력해 주세요.", 11},
               .onOk = then,
               .state = inFront::recommendation});
}

void recommendMessages::showBonus(const std::string& recommender) {
  Popup::open(bonus(recommender, "님에게 추천 보너스가 지급되었습니다.", "5", [](Popup& popup) {
    uiutil::addLine(popup, {{"*친구 추천하시고 ", ink::brown}, {"10캐쉬", blue}, {"도 받으세요.", ink::brown}}, 9,
                    {138, 64}, Popup::overScript);
  }));
}

void recommendMessages::showNewcomers() {
  std::vector<XmlMessage> messages;
  for (const recommendFriendinfo& friendOfHis : player().getRcommendFriend()) {
    ZupSendDataSocial::callRecommendCash(friendOfHis.reward);
    messages.push_back(newcomer(friendOfHis));
  }
  Popup::openInTurn(std::move(messages), [] { tellScreen(&HudFriends::hideRecommendIcon); });
}
