#include "src/features/licence/licenceMessages.h"

#include <array>

#include "src/data/ZupGameData.h"
#include "src/features/licence/UIStyleBook.h"
#include "src/features/licence/ZupSendDataBeautyProducts.h"
#include "src/play/tellPlay.h"
#include "src/ui/GuideFace.h"
#include "src/ui/MessageKind.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/ui/PopupXmlTwoButton.h"

namespace {

void freeStyleBook() { tellScreen(&UIStyleBook::clearWorkSelection); }

const Messages messages({{.kind = 85, .message = "미용 재료가 부족합니다!"}});

const XmlMessages shelves({{.kind = licenceMessages::shelfFullForOrder,
                            .script = smallMessage::script,
                            .title = {smallMessage::above, "미용 재료 진열장이 가득 차서", 14},
                            .message = {smallMessage::below, "더 이상 주문할 수 없어요.", 14}},
                           {.kind = licenceMessages::shelfFull,
                            .script = smallMessage::script,
                            .title = {{.at = {0, 20}, .from = TextPlace::middle},
                                      "미용 재료 진열장이 가득 차서, 더 이상 미용재료를\n보관할 수 없습니다."},
                            .message = {{.at = {0, -15}, .from = TextPlace::middle},
                                        "점원에게 일을 시켜 미용 재료를 소모한 후 보관하세요"}},
                           {.kind = licenceMessages::orderRefused,
                            .script = smallMessage::script,
                            .title = {smallMessage::above, "미용 재료를 주문하지 못했어요.", 12},
                            .message = {smallMessage::below, "골드는 그대로예요. 다시 주문해 주세요.", 11}}});

const XmlMessages furniture([] {
  struct Service {
    const char* missing;  // whose furniture isn't there
    const char* needed;   // whose furniture isn't enough
    const char* offered;
  };
  constexpr std::array<Service, 10> services{{{"컷", "컷 또는 샴푸", "컷"},
                                              {"샴푸", "컷 또는 샴푸", "염색"},
                                              {"퍼머", "퍼머", "퍼머"},
                                              {"네일아트", "네일아트", "네일아트"},
                                              {"메이크업", "메이크업", "메이크업"},
                                              {"마사지", "마사지", "마사지"},
                                              {"태닝", "태닝", "태닝"},
                                              {"풋케어", "풋케어", "풋케어"},
                                              {"스파", "스파", "스파"},
                                              {"헤나", "헤나", "헤나"}}};
  std::vector<XmlMessage> rows;
  const auto add = [&](int kind, const std::string& first, const std::string& second) {
    rows.push_back({.kind = kind,
                    .script = smallMessage::script,
                    .title = {smallMessage::above, first, 11},
                    .message = {smallMessage::below, second, 11},
                    .onOk = freeStyleBook});
  };
  for (int i = 0; i < static_cast<int>(services.size()); ++i) {
    const std::string missing = services[i].missing, needed = services[i].needed, offered = services[i].offered;
    add(licenceMessages::noFurniture + i, "샵에 " + missing + " 가구가 없어 일 시킬 수 없습니다.",
        missing + " 가구를 설치하세요.");
    add(licenceMessages::tooLittleFurniture + i, needed + " 가구의 수가 부족해",
        "더 이상 " + offered + " 서비스를 추가할 수 없습니다.");
  }
  return rows;
}());

}  // namespace

void licenceMessages::showReturnedMaterials(int shelf, int furniture) {
  PopupXmlOneButton::open(
      {.kind = 37,
       .script = "UI_Resources/pirko_friend_popup_1.xml",
       .title = {{.at = {138, 70}, .color = ink::caption}, "반품 예정이던 미용재료를 대신 받아 주셨어요!"},
       .show =
           [](PopupXmlOneButton& popup) {
             popup.showPhotoOf(player().shownMemberNo, {114, 91});
           },
       .onOk = [=] { ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(shelf, furniture); }});
}

void licenceMessages::askToRestoreMaterials(int friendId) {
  PopupXmlTwoButton::open(
      {.kind = 20,
       .script = "UI_social/pirko_popup_restoration.xml",
       .message = {{.at = {172, 118}}, "친구의 반품된 미용 재료를\n복원시키고 보상을 받으세요!", 12},
       .show =
           [](PopupXmlTwoButton& popup) {
             popup.addChild(new GuideFace({135, 235}, {130, 215}), 100);
             popup.addText("1000", 11, {}, {180, 80});
           },
       .ok = {"되살려주기", [friendId] { ZupSendDataBeautyProducts::callDataReviveMtrlShelf(friendId); }}});
}
