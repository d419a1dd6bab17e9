#include <algorithm>
#include <array>
#include <vector>

#include "engine/Director.h"
#include "engine/Label.h"
#include "src/app/BuildSettings.h"
#include "src/app/Text.h"
#include "src/app/ZupSoundManager.h"
#include "src/app/ZupUtility.h"
#include "src/data/QuestBook.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Talk.h"
#include "src/features/commerce/GameSceneGiveGift.h"
#include "src/features/commerce/GameSceneMysteryBoxItem.h"
#include "src/features/licence/UIStyleBook.h"
#include "src/features/social/UIFriendAdd.h"
#include "src/features/staff/UIEmployees.h"
#include "src/features/staff/UITraining.h"
#include "src/net/ZupSendDataBeautyProducts.h"
#include "src/platform/UserPhotoManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/GameSceneUI.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Ink.h"
#include "src/ui/XmlMessage.h"
#include "src/ui/cashShops.h"
#include "src/ui/materialPicture.h"
#include "src/world/UIDecoShop.h"

namespace {

using Popup = PopupXmlOneButton;

constexpr Color white;
constexpr Color questBrown{64, 45, 12};
constexpr Color rewardYellow{247, 189, 55};

ZupGameData& player() { return *ZupGameData::sharedData(); }

// What some show beside their texts

void showTalk(Popup& popup) {
  popup.showGuide({135, 235}, {130, 215});
  const int slot = popup.values().value;
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(slot);
  const TutorialData* step = quest ? TutorialDataManager::getInstance()->getItemByStoryNo(quest->story_no) : nullptr;
  if (!step) return popup.type("");
  const bool isDone = QuestBook::getInstance()->IsQuestOK(slot);
  popup.type(isDone ? step->ment1 : step->ment0);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(isDone ? step->sound1 : step->sound0, true);
}

void showStory(Popup& popup) {
  popup.showGuide({135, 235}, {130, 215});
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(popup.values().value);
  if (!quest) return;
  popup.setLabelMainText("T U T O R I A L", quest->goals[0].title);
  popup.addLines(quest->goals[0].subject, 35, {350, 300}, ink::brown, 10);
  popup.addPicture(quest->image, "UI_Resources/story_image/", {400, 112})->setScale(0.55f);
}

void showFurniture(Popup& popup, const FurnitureData& piece, Point at) {
  popup.addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Furniture",
                                       .file = MakeStrForPath("FurnitureIcon%d.png", piece.ObjectNum),
                                       .position = at,
                                       .frames = piece.frame,
                                       .frameMilliseconds = piece.FrameTime,
                                       .scale = 1.5f}),
                 415);
}

void showQuestReward(Popup& popup) {
  constexpr int fanfare = 184;
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(fanfare);
  QuestBook::getInstance()->HideArrowPositon();
  popup.showGlow();
  popup.showGuide({75, 219}, {70, 199});
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(popup.values().value);
  if (!quest) return;
  popup.addLines(quest->rewardMent, 30, {264, 370}, questBrown, 11);
  struct Line {
    const char* icon;
    const char* folder;
    const char* text;
  };
  constexpr std::array<Line, 5> lines{{{"popup_reward-gold-hd", "UI_Resources/Image_UI_Episode/", "골드 + "},
                                       {"main-level-hd", "UI_Resources/Image_UI_main/", "경험치 + "},
                                       {nullptr, nullptr, "캐시 + "},
                                       {},
                                       {"heart_m-hd", "UI_Resources/", "하트 + "}}};
  const int type = quest->rewardType;
  if (type < QuestData::gold || type > QuestData::hearts) return;
  constexpr Point iconPlace{90, 98};
  if (type == QuestData::furniture) {
    const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(quest->rewardValue);
    if (!piece) return;
    showFurniture(popup, *piece, iconPlace);
    popup.addText(piece->Name, 16, rewardYellow, {130, 97}, {0, 0.5f});
    return;
  }
  const Line& line = lines[type];
  if (line.icon) popup.addPicture(line.icon, line.folder, iconPlace);
  popup.addText(line.text + IntToStr(quest->rewardValue), 16, rewardYellow, {110, 97}, {0, 0.5f});
}

void showAccount(Popup& popup) {
  popup.setLabelMainText(
      std::to_string(ZMPManagerAndroid::getInstance()->getMemberNo()) + "\n\n" + buildSettings().supportContact,
      "계정관리");
}

void showInvitationReward(Popup& popup) {
  const auto& [type, item, amount, rewardType] = popup.values();
  constexpr Point iconPlace{139, 99};
  const int count = amount ? amount : item;  // rewards without an item carry the amount in either
  std::string text;
  switch (type) {
    case 1:
      popup.addPicture("cash_m", "UI_Resources/", iconPlace);
      text = "캐시 " + IntToStr(count);
      player().addCash(count);
      break;
    case 2: {
      const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(item);
      popup.addPicture(materialPicture(item), "", iconPlace);
      text = (material ? material->mtrlName : "") + " " + IntToStr(amount);
      LicenseMtrlInven::getInstance()->add(item, amount);
      break;
    }
    case 3:
      popup.addPicture("material_m-hd", "UI_Resources/", iconPlace);
      text = "미용재료 " + IntToStr(count);
      player().addM_BMP(count);
      break;
    case 4:
      popup.addPicture("gold_L-hd", "UI_Resources/", iconPlace);
      text = "골드 " + IntToStr(count);
      player().addGold(count);
      break;
    default: return;
  }
  popup.setLabelMainText("친구를 초대하고 선물을 받았어요!", text);
}

void showCount(Popup& popup) {
  popup.setLabelMainText("친구를 초대하고 선물을 받았어요!", IntToStr(popup.values().value));
}

void showHeartsShort(Popup& popup) {
  popup.addText(IntToStr(popup.values().value), 13, ink::brown, {135, 73}, {0, 0});
}

void showDecorationShort(Popup& popup) {
  popup.addText(IntToStr(popup.values().value), 13, ink::brown, {135, 75}, {0, 0});
  popup.addPicture("deco_s-hd", "UI_Resources/", {119, 82});
}

void showReturnedMaterials(Popup& popup) { popup.showPhotoOf(player().shownMemberNo, {114, 91}); }

void showBoxPrize(Popup& popup) {
  popup.showGlow();
  popup.showPrize();
}

void showExtension(Popup& popup) {
  popup.addPicture("alba_cash_icon_pop-hd", "UI_Resources/Image_UI_CashGold/", {137, 119});
}

// What OK leads to

void takeGift(GameScene& play, Popup& popup) {
  const auto& values = popup.values();
  GameSceneUI& hud = *play.getGameUI();
  switch (values.value) {
    case 1:
      player().addGold(values.item);
      hud.LabelTTFWithGold();
      play.tell(&GameSceneGiveGift::setGoldLabel);
      break;
    case 2:
      player().addEXP(values.item);
      hud.LabelTTFWithExp();
      break;
    case 3:
      player().addM_BMP(values.item);
      hud.LabelTTFWithBmp();
      break;
    default: break;
  }
  hud.hideTopMyUI();
  hud.hideMainUI();
}

void endTalk(GameScene&, Popup& popup) {
  QuestBook& quests = *QuestBook::getInstance();
  const int slot = popup.values().value;
  quests.setState(slot, quests.IsQuestOK(slot) ? QuestBook::openReward : QuestBook::openWindow);
  quests.Change_Quest_Now();
  ZupSoundManager::sharedData()->StopSoundEffecIdx();
}

void acceptStory(GameScene& play, Popup& popup) {
  QuestBook& quests = *QuestBook::getInstance();
  quests.setState(popup.values().value, QuestBook::tutorialStep);
  quests.Change_Quest_Read(popup.values().value);
  ZupSoundManager::sharedData()->StopSoundEffecIdx();
  play.getGameUI()->addMainMenuTouchDelegate();
}

void takeQuestReward(GameScene&, Popup& popup) {
  QuestBook::getInstance()->Change_Quest_Complete(popup.values().value);
}

void pollStaff(GameScene& play, Popup&) { play.tell(&UIEmployees::setPolling, true); }

void freeStyleBook(GameScene& play, Popup&) { play.tell(&UIStyleBook::clearWorkSelection); }

void endInvitationReward(GameScene& play, Popup&) {
  play.tell(&UIFriendAdd::hideAddBtn);
  play.getGameUI()->LabelTTFWithCash();
  play.getGameUI()->LabelTTFWithGold();
  play.getGameUI()->LabelTTFWithBmp();
}

void registerPhoto(GameScene& play, Popup& popup) {
  const std::string photo =
      UserPhotoManager::getInstance()->getUserPhotoPath(ZMPManagerAndroid::getInstance()->getMemberNo());
  if (popup.isPhotoChanged()) ZupUtility::userPhotoSendSocial("myPic.jpg", false);
  else if (!photo.empty()) ZupUtility::userPhotoSendSocial(photo, true);
  else play.SavePhotoState();
}

void enableWhoAsked(GameScene& play, Popup&) {
  play.tell(&UIDecoShop::setControlEnable, true);
  play.tell(&UITraining::setControlEnable, true);
}

void takeMaterialsBack(GameScene&, Popup& popup) {
  ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(popup.values().value, popup.values().item);
}

void enableFriendAdd(GameScene& play, Popup&) { play.tell(&UIFriendAdd::setControlEnable, true); }

void enableBoxes(GameScene& play, Popup&) { play.tell(&GameSceneMysteryBoxItem::setControlEnable, true); }

void endGame(GameScene&, Popup&) { director::end(); }

void enableCashShop(GameScene& play, Popup&) { cashShops::choose(play); }

// Scripts and where their texts stand

constexpr char small[] = "UI_social/popup_S14.xml";
constexpr char social[] = "UI_social/social_popup2.xml";
constexpr char tutorial[] = "UI_Resources/tutorial.xml";

const TextPlace upper{.at = {0, 13}, .from = TextPlace::middle};
const TextPlace lower{.at = {0, -10}, .from = TextPlace::middle};
const TextPlace first{.at = {138, 110}};
const TextPlace second{.at = {138, 90}};
const TextPlace shortTitle{.at = {139, 119}};
const TextPlace shortText{.at = {142, 104}};
const TextPlace tutorialTitle{.at = {0, 62}, .color = white, .from = TextPlace::middle};

TextPlace standing(Point at) { return {.at = at, .anchor = {0.5f, 0}}; }

std::vector<XmlMessage> furnitureMessages() {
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
  std::vector<XmlMessage> messages;
  for (int i = 0; i < static_cast<int>(services.size()); ++i) {
    const Service& service = services[i];
    messages.push_back({10 + i, small, upper, lower,
                        std::string("샵에 ") + service.missing + " 가구가 없어 일 시킬 수 없습니다.",
                        std::string(service.missing) + " 가구를 설치하세요.", 11, 11, nullptr, freeStyleBook});
    messages.push_back({20 + i, small, upper, lower, std::string(service.needed) + " 가구의 수가 부족해",
                        std::string("더 이상 ") + service.offered + " 서비스를 추가할 수 없습니다.", 11, 11, nullptr,
                        freeStyleBook});
  }
  return messages;
}

std::vector<XmlMessage> allMessages() {
  const TextPlace overWindow{.at = {-100, 60}, .color = ink::caption, .from = TextPlace::windowMiddle};
  const TextPlace none;
  std::vector<XmlMessage> messages = {
      {1, "UI_Resources/popup_L_gift_btn1.xml", overWindow, none, "선물을 획득하셨어요!", "", 10, 10,
       [](Popup& popup) { popup.openGift(popup.values().value, popup.values().item); }, takeGift},
      {2, tutorial, tutorialTitle, none, "T U T O R I A L", "", 14, 10, showTalk, endTalk},
      {3,
       tutorial,
       tutorialTitle,
       {.at = {-65, 15}, .from = TextPlace::middle, .anchor = {0, 0.5f}},
       "T U T O R I A L",
       "",
       14,
       11,
       showStory,
       acceptStory},
      {4,
       "UI_Resources/popup_reward.xml",
       {.at = {237, 212}, .color = questBrown, .anchor = {1, 0.5f}},
       none,
       "토미",
       "",
       12,
       10,
       showQuestReward,
       takeQuestReward},
      {6, small, upper, lower, "일을 모두 끝마친 직원만", "직책을 변경 할 수 있습니다.", 14, 14, nullptr, pollStaff},
      {7, small, upper, lower, "일을 모두 끝마친 직원만", "해고 할 수 있습니다.", 14, 14, nullptr, pollStaff},
      {8, small, upper, lower, "미용 재료 진열장이 가득 차서", "더 이상 주문할 수 없어요.", 14, 14},
      {9,
       small,
       {.at = {0, 20}, .from = TextPlace::middle},
       {.at = {0, -15}, .from = TextPlace::middle},
       "미용 재료 진열장이 가득 차서, 더 이상 미용재료를\n보관할 수 없습니다.",
       "점원에게 일을 시켜 미용 재료를 소모한 후 보관하세요",
       10,
       10},
      {30,
       "UI_Resources/AccountUi.xml",
       {.at = {-80, -40}, .from = TextPlace::middle},
       {.at = {0, 70}, .color = white, .from = TextPlace::middle},
       "",
       "",
       10,
       12,
       showAccount},
      {31,
       "UI_social/pirko_friend_find_7pirkolist_popup.xml",
       {.at = {138, 124}},
       {.at = {138, 71}},
       "친구를 초대하고 선물을 받았어요!",
       "",
       12,
       12,
       showInvitationReward,
       endInvitationReward,
       91},
      {32,
       "UI_social/pirko_friend_list_5.xml",
       first,
       {.at = {147, 90}, .color = {3, 131, 227}},
       "친구를 초대하고 선물을 받았어요!",
       "",
       10,
       9,
       showCount},
      {33,
       "UI_social/pirko_profile_popup2.xml",
       {.at = {102, 132}, .anchor = {0, 0}},
       {.at = {121, 116}, .anchor = {0, 0}},
       "친구에게 보여줄 프로필 사진을",
       "등록합니다.",
       10,
       10,
       [](Popup& popup) {
         popup.showGuide({44, 174}, {39, 154});
       },
       registerPhoto},
      {36, social, shortTitle, shortText, "하트가 부족하여 구매할 수 없습니다.",
       "더 많은 친구를 사귀어 하트를 모아보세요!", 12, 12, showHeartsShort, enableWhoAsked},
      {37,
       "UI_Resources/pirko_friend_popup_1.xml",
       {.at = {-100, -90}, .color = ink::caption, .from = TextPlace::windowMiddle},
       none,
       "반품 예정이던 미용재료를 대신 받아 주셨어요!",
       "",
       10,
       10,
       showReturnedMaterials,
       takeMaterialsBack},
      {38, social, first, second, "초대한 친구에게는 31일에 1번만", "보낼수 있습니다.", 10, 10, nullptr,
       enableFriendAdd, 91},
      {39,
       "UI_Resources/mysterybox_reward.xml",
       {.at = {170, 120}},
       {.at = {170, 120}, .color = white},
       "",
       "를 받았습니다!",
       10,
       10,
       showBoxPrize},
      {40, social, first, second, "", ""},
      {41, social, first, second, "미스테리 박스 라이선스를", "모두 보유하고 있습니다.", 10, 10, nullptr,
       enableBoxes},
      {42, social, first, second, "탈퇴후 하루가 지나야 철회가", "가능합니다!", 10, 10, nullptr, endGame, 64,
       "게임종료"},
      {43, small, shortTitle, shortText, "샵 꾸미기 점수가 부족하여 구매할 수 없습니다.",
       "샵에 더많은 가구를 배치해 보세요", 10, 10, showDecorationShort, enableWhoAsked},
      {44, social, first, second, "", ""},
      {45, social, first, second, "", ""},
      {46, social, first, second, "", "", 10, 10, nullptr, endGame},
      {47, social, first, second, "", "", 10, 10, [](Popup& popup) { popup.hideOk(); }},
      {48, "UI_Resources/new_service_popup.xml", overWindow, none, "", ""},
      {49, small, first, {.at = {138, 90}, .color = {255, 0, 0}}, "", "", 10, 8},
      {50, small, standing({137, 110}), standing({137, 85}), "", "", 12, 12, nullptr, enableCashShop},
      {51, small, standing({137, 78}), standing({137, 63}), "", "", 12, 10, showExtension, enableCashShop},
      {52, small, standing({137, 105}), standing({137, 85}), "캐시가 부족합니다.", "충전 후 구입해주세요.", 12, 12,
       nullptr, enableCashShop},
      {53, small, standing({137, 105}), standing({137, 85}), "설정 파일이 초기화되었습니다.",
       "확인버튼을 눌러주세요.", 12, 12},
  };
  const auto about = furnitureMessages();
  messages.insert(messages.end(), about.begin(), about.end());
  return messages;
}

}  // namespace

const XmlMessage* XmlMessage::find(int kind) {
  static const std::vector<XmlMessage> messages = allMessages();
  const auto found =
      std::find_if(messages.begin(), messages.end(), [&](const XmlMessage& m) { return m.kind == kind; });
  return found == messages.end() ? nullptr : &*found;
}
