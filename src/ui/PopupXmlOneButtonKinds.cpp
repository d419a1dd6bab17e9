/*
 * Holds the table of one-button messages and the functions its rows point to. A row ties a kind
 * number to a layout script, up to two placed texts, an optional show function that adds to the
 * popup, and an optional OK function that gets the play scene and the popup. Both functions read
 * what the caller passed from popup.values(), whose fields change meaning from kind to kind.
 * XmlMessage::find builds the table on first use and hands out pointers into it. Some rewards are
 * paid while showing and others on OK, so check both functions of a row before moving a payment.
 */
#include <algorithm>
#include <array>
#include <vector>

#include "engine/Director.h"
#include "engine/Label.h"
#include "src/app/BuildSettings.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Talk.h"
#include "src/features/commerce/GameSceneGiveGift.h"
#include "src/features/commerce/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/cashShops.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/licence/UIStyleBook.h"
#include "src/features/licence/ZupSendDataBeautyProducts.h"
#include "src/features/social/UIFriendAdd.h"
#include "src/features/social/userPhoto.h"
#include "src/features/staff/UIEmployees.h"
#include "src/features/staff/UITraining.h"
#include "src/platform/UserPhotoManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Ink.h"
#include "src/ui/XmlMessage.h"
#include "src/ui/materialPicture.h"

namespace {

using Popup = PopupXmlOneButton;

constexpr Color white;
constexpr Color questBrown{64, 45, 12};
constexpr Color rewardYellow{247, 189, 55};

// What some show beside their texts

void showTalk(Popup& popup) {
  // The guide is added before the quest is looked up, so it is there even when there is nothing to
  // say.
  popup.showGuide({135, 235}, {130, 215});
  const int slot = popup.values().value;
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(slot);
  // The tutorial step is found by the quest's story number, not by the slot. Without a quest or a
  // step an empty text is typed and no voice plays.
  const TutorialData* step = quest ? TutorialDataManager::getInstance()->getItemByStoryNo(quest->story_no) : nullptr;
  if (!step) return popup.type("");
  // One answer picks both the line and the voice, so they always match: ment1 with sound1 once the
  // quest is fulfilled, ment0 with sound0 before. endTalk asks the same question again on OK to
  // choose the next state.
  const bool isDone = QuestBook::getInstance()->IsQuestOK(slot);
  popup.type(isDone ? step->ment1 : step->ment0);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(isDone ? step->sound1 : step->sound0, true);
}

// Fills the tutorial layout from the quest in the given slot, using only its first goal: the title
// goes to the message label and the subject is laid out as separate lines below. Without a quest
// the texts of the table row stay as they are.
void showStory(Popup& popup) {
  popup.showGuide({135, 235}, {130, 215});
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(popup.values().value);
  if (!quest) return;
  popup.setLabelMainText("T U T O R I A L", quest->goals[0].title);
  popup.addLines(quest->goals[0].subject, 35, {350, 300}, ink::brown, 10);
  popup.addPicture(quest->image, "UI_Resources/story_image/", {400, 112})->setScale(0.55f);
}

// A picture and the start of a text; the amount is appended to the text when it is shown. In
// showReward a null icon means a line without a picture.
struct RewardLine {
  const char* icon;
  const char* folder;
  const char* text;
};

void showFurnitureReward(Popup& popup, int furniture, Point iconPlace) {
  // The reward value is a furniture id, while the icon's file is named after the row's ObjectNum:
  // an ObjectNum of 12 gives FurnitureIcon12.png. An id with no row shows neither icon nor name.
  const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(furniture);
  if (!piece) return;
  popup.addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Furniture",
                                       .file = MakeStrForPath("FurnitureIcon%d.png", piece->ObjectNum),
                                       .position = iconPlace,
                                       .frames = piece->frame,
                                       .frameMilliseconds = piece->FrameTime,
                                       .scale = 1.5f}),
                 Popup::overScript);
  popup.addText(piece->Name, 16, rewardYellow, {130, 97}, {0, 0.5f});
}

// Only displays the reward; the quest is completed in takeQuestReward. The meaning of value
// depends on the type: a furniture id for furniture, otherwise the number put after the text.
void showReward(Popup& popup, int type, int value) {
  constexpr Point iconPlace{90, 98};
  if (type == QuestData::furniture) return showFurnitureReward(popup, value, iconPlace);
  // Indexed directly by reward type, so the rows must stay in the order of QuestData's values. The
  // empty row has a null text that can't be joined to a number, so a type that lands on it has to
  // return earlier, as furniture does.
  constexpr std::array<RewardLine, 5> lines{{{"popup_reward-gold-hd", "UI_Resources/Image_UI_Episode/", "골드 + "},
                                             {"main-level-hd", "UI_Resources/Image_UI_main/", "경험치 + "},
                                             {nullptr, nullptr, "캐시 + "},
                                             {},
                                             {"heart_m-hd", "UI_Resources/", "하트 + "}}};
  // Keeps the index inside the five rows; an unknown type adds nothing to the popup.
  if (type < QuestData::gold || type > QuestData::hearts) return;
  const RewardLine& line = lines[type];
  if (line.icon) popup.addPicture(line.icon, line.folder, iconPlace);
  popup.addText(line.text + IntToStr(value), 16, rewardYellow, {110, 97}, {0, 0.5f});
}

void showQuestReward(Popup& popup) {
  constexpr int fanfare = 184;
  // The sound, the hidden arrow, the glow and the guide don't depend on the quest, so they come
  // before the check. Only the reward's lines and picture need it.
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(fanfare);
  QuestGuide::getInstance()->HideArrowPositon();
  popup.showGlow();
  popup.showGuide({75, 219}, {70, 199});
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(popup.values().value);
  if (!quest) return;
  popup.addLines(quest->rewardMent, 30, {264, 370}, questBrown, 11);
  showReward(popup, quest->rewardType, quest->rewardValue);
}

// Shows what is in the gift box. The popup's value is the gift's type; its item is an amount for
// types 1 to 3 and a material's id for type 4. Balances aren't touched here, since takeGift adds
// to them on OK.
void showGift(Popup& popup) {
  constexpr int gift = 15;
  constexpr int material = 4;
  constexpr std::array<RewardLine, 3> lines{{{"gold_m-hd", "UI_Resources/Image_UI/", "골드 "},
                                             {"xp_m-hd", "UI_Resources/", "경험치 "},
                                             {"material_L", "UI_Resources/", "미용재료 "}}};
  const int type = popup.values().value;
  const int value = popup.values().item;
  // The quest book is told as soon as the message is shown, before OK and whatever the type, so
  // showing the same gift twice reports it twice.
  QuestBook::getInstance()->Change_Quest_Value(gift, type, 1);
  // The picture has a fixed place, but the text is placed from the middle of the window: in a
  // window of 480 by 320 it stands at 140, 80.
  const auto show = [&](const std::string& icon, const std::string& folder, const std::string& text) {
    const Size window = director::windowSize();
    popup.addPicture(icon, folder, {140, 140});
    popup.addText(text, 10, ink::caption, {window.width / 2 - 100, window.height / 2 - 80});
  };
  // Types start at 1 and rows at 0, hence the minus one: type 2 with item 50 takes the second row
  // and reads "경험치 50".
  if (type >= 1 && type < material) {
    const RewardLine& line = lines[type - 1];
    show(line.icon, line.folder, line.text + IntToStr(value));
  } else if (type == material) {
    // For a material, the item picks both picture and name. An id with no row still asks for the
    // picture but leaves the text empty.
    const LicenseMtrlData* row = LicenseMtrlManager::getInstance()->getItemByID(value);
    show(materialPicture(value), "", row ? row->mtrlName : "");
  }
  // Has to run for unknown types too, because OK appears only once the box is open and the message
  // couldn't be closed without it.
  popup.openBox();
}

void showAccount(Popup& popup) {
  // The two labels swap their usual roles here. The row for kind 30 puts the title label low and
  // the message label at the top in white, so the member number and contact go in as the title and
  // the heading as the message.
  popup.setLabelMainText(
      std::to_string(ZMPManagerAndroid::getInstance()->getMemberNo()) + "\n\n" + buildSettings().supportContact,
      "계정관리");
}

// Pays the reward while showing it; endInvitationReward only refreshes the labels afterwards.
// Calling this twice for one reward would therefore pay twice.
void showInvitationReward(Popup& popup) {
  // The names are bound by position, so they must follow the order of the fields in Values.
  // Reordering that struct would silently swap type, item and amount here.
  const auto& [type, item, amount, rewardType] = popup.values();
  constexpr Point iconPlace{139, 99};
  // For example, item 30 with amount 0 counts as 30, while item 30 with amount 5 counts as 5. Type
  // 2 doesn't use this, since its item is a material's id and only amount is the quantity.
  const int count = amount ? amount : item;  // rewards without an item carry the amount in either
  std::string text;
  // An unknown type returns before the label is set: nothing is paid, and the row's own title
  // stays with an empty message.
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

// Unlike showInvitationReward this pays nothing; it only puts the given number into the message
// label.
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
  // Pays the gift that showGift displayed, reading the same value and item. Each balance is
  // changed before its label is refreshed, as the label would otherwise still show the old number.
  // The HUD is hidden afterwards for every type.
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
  // The next state follows from whether the quest is fulfilled at the moment of OK: the reward
  // window if so, the quest window otherwise. Change_Quest_Now comes after setState so that it
  // works with the new state, and the voice started by showTalk is cut off last.
  const int slot = popup.values().value;
  quests.setState(slot, quests.IsQuestOK(slot) ? QuestBook::openReward : QuestBook::openWindow);
  quests.Change_Quest_Now();
  ZupSoundManager::sharedData()->StopSoundEffecIdx();
}

// Moves the quest on to its tutorial step and marks it as read, then stops any voice still playing
// and lets the main menu take touches again.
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
  // A photo picked in this popup wins over the stored one. Without a new pick the stored file is
  // sent, and with neither the player is prompted instead.
  const std::string photo =
      UserPhotoManager::getInstance()->getUserPhotoPath(ZMPManagerAndroid::getInstance()->getMemberNo());
  if (popup.isPhotoChanged()) ZupUtility::userPhotoSendSocial("myPic.jpg", false);
  else if (!photo.empty()) ZupUtility::userPhotoSendSocial(photo, true);
  else play.prompts()->SavePhotoState();
}

// The same message can be opened from the decoration shop or from training, and the popup doesn't
// record which, so the controls of both are enabled again.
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

// With .from the point is an offset from the middle, with y growing upwards, so these two lines
// stand 13 above and 10 below it. Places without .from give plain coordinates.
const TextPlace upper{.at = {0, 13}, .from = TextPlace::middle};
const TextPlace lower{.at = {0, -10}, .from = TextPlace::middle};
const TextPlace first{.at = {138, 110}};
const TextPlace second{.at = {138, 90}};
// These stand higher than the plain pair above, which leaves room underneath for the missing
// amount that showHeartsShort and showDecorationShort draw at about y 73 to 75.
const TextPlace shortTitle{.at = {139, 119}};
const TextPlace shortText{.at = {142, 104}};
const TextPlace tutorialTitle{.at = {0, 62}, .color = white, .from = TextPlace::middle};

// Centres the text and rests its bottom edge on the point, so a text with more lines grows upwards
// and doesn't run into what stands below.
TextPlace standing(Point at) { return {.at = at, .anchor = {0.5f, 0}}; }

// Builds two messages for each service: kinds 10 to 19 say that its furniture is missing, 20 to 29
// that there isn't enough of it. Both free the style book's selection on OK.
std::vector<XmlMessage> furnitureMessages() {
  struct Service {
    const char* missing;  // whose furniture isn't there
    const char* needed;   // whose furniture isn't enough
    const char* offered;
  };
  // A row's position is part of its kind number, so rows can't be reordered without changing what
  // callers get: 네일아트, at index 3, is kinds 13 and 23. An eleventh row would run into kinds 20 and
  // 30, which are taken. Cut and shampoo name each other in the second column because either
  // furniture will do.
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
    messages.push_back(
        {.kind = 10 + i,
         .script = small,
         .title = {upper, std::string("샵에 ") + service.missing + " 가구가 없어 일 시킬 수 없습니다.", 11},
         .message = {lower, std::string(service.missing) + " 가구를 설치하세요.", 11},
         .onOk = freeStyleBook});
    // For index 1 this makes kind 21, which asks for "컷 또는 샴푸" furniture and says that no more
    // "염색" can be added, so the furniture named and the service offered may differ.
    messages.push_back(
        {.kind = 20 + i,
         .script = small,
         .title = {upper, std::string(service.needed) + " 가구의 수가 부족해", 11},
         .message = {lower, std::string("더 이상 ") + service.offered + " 서비스를 추가할 수 없습니다.", 11},
         .onOk = freeStyleBook});
  }
  return messages;
}

std::vector<XmlMessage> allMessages() {
  // Measured from the middle of the window instead of the popup's, for layouts whose text is
  // placed against the whole screen.
  const TextPlace overWindow{.at = {-100, 60}, .color = ink::caption, .from = TextPlace::windowMiddle};
  // Kinds 5, 34 and 35 have no row, and 10 to 29 are added below. An empty text is filled in
  // later, by the row's show function or by the caller through notice. A row may leave out show or
  // onOk, but the fields it names must keep the order in which XmlMessage declares them, or it
  // won't compile.
  std::vector<XmlMessage> messages = {
      {.kind = 1,
       .script = "UI_Resources/popup_L_gift_btn1.xml",
       .title = {overWindow, "선물을 획득하셨어요!"},
       .show = showGift,
       .onOk = takeGift},
      {.kind = 2,
       .script = tutorial,
       .title = {tutorialTitle, "T U T O R I A L", 14},
       .show = showTalk,
       .onOk = endTalk},
      {.kind = 3,
       .script = tutorial,
       .title = {tutorialTitle, "T U T O R I A L", 14},
       .message = {{.at = {-65, 15}, .from = TextPlace::middle, .anchor = {0, 0.5f}}, "", 11},
       .show = showStory,
       .onOk = acceptStory},
      {.kind = 4,
       .script = "UI_Resources/popup_reward.xml",
       .title = {{.at = {237, 212}, .color = questBrown, .anchor = {1, 0.5f}}, "토미", 12},
       .show = showQuestReward,
       .onOk = takeQuestReward},
      {.kind = 6,
       .script = small,
       .title = {upper, "일을 모두 끝마친 직원만", 14},
       .message = {lower, "직책을 변경 할 수 있습니다.", 14},
       .onOk = pollStaff},
      {.kind = 7,
       .script = small,
       .title = {upper, "일을 모두 끝마친 직원만", 14},
       .message = {lower, "해고 할 수 있습니다.", 14},
       .onOk = pollStaff},
      {.kind = 8,
       .script = small,
       .title = {upper, "미용 재료 진열장이 가득 차서", 14},
       .message = {lower, "더 이상 주문할 수 없어요.", 14}},
      {.kind = 9,
       .script = small,
       .title = {{.at = {0, 20}, .from = TextPlace::middle},
                 "미용 재료 진열장이 가득 차서, 더 이상 미용재료를\n보관할 수 없습니다."},
       .message = {{.at = {0, -15}, .from = TextPlace::middle},
                   "점원에게 일을 시켜 미용 재료를 소모한 후 보관하세요"}},
      {.kind = 30,
       .script = "UI_Resources/AccountUi.xml",
       .title = {{.at = {-80, -40}, .from = TextPlace::middle}},
       .message = {{.at = {0, 70}, .color = white, .from = TextPlace::middle}, "", 12},
       .show = showAccount},
      {.kind = 31,
       .script = "UI_social/pirko_friend_find_7pirkolist_popup.xml",
       .title = {{.at = {138, 124}}, "친구를 초대하고 선물을 받았어요!", 12},
       .message = {{.at = {138, 71}}, "", 12},
       .show = showInvitationReward,
       .onOk = endInvitationReward,
       .state = 91},
      {.kind = 32,
       .script = "UI_social/pirko_friend_list_5.xml",
       .title = {first, "친구를 초대하고 선물을 받았어요!"},
       .message = {{.at = {147, 90}, .color = {3, 131, 227}}, "", 9},
       .show = showCount},
      {.kind = 33,
       .script = "UI_social/pirko_profile_popup2.xml",
       .title = {{.at = {102, 132}, .anchor = {0, 0}}, "친구에게 보여줄 프로필 사진을"},
       .message = {{.at = {121, 116}, .anchor = {0, 0}}, "등록합니다."},
       .show =
           [](Popup& popup) {
             popup.showGuide({44, 174}, {39, 154});
           },
       .onOk = registerPhoto},
      {.kind = 36,
       .script = social,
       .title = {shortTitle, "하트가 부족하여 구매할 수 없습니다.", 12},
       .message = {shortText, "더 많은 친구를 사귀어 하트를 모아보세요!", 12},
       .show = showHeartsShort,
       .onOk = enableWhoAsked},
      {.kind = 37,
       .script = "UI_Resources/pirko_friend_popup_1.xml",
       .title = {{.at = {-100, -90}, .color = ink::caption, .from = TextPlace::windowMiddle},
                 "반품 예정이던 미용재료를 대신 받아 주셨어요!"},
       .show = showReturnedMaterials,
       .onOk = takeMaterialsBack},
      {.kind = 38,
       .script = social,
       .title = {first, "초대한 친구에게는 31일에 1번만"},
       .message = {second, "보낼수 있습니다."},
       .onOk = enableFriendAdd,
       .state = 91},
      {.kind = 39,
       .script = "UI_Resources/mysterybox_reward.xml",
       .title = {{.at = {170, 120}}},
       .message = {{.at = {170, 120}, .color = white}, "를 받았습니다!"},
       .show = showBoxPrize},
      {.kind = 40, .script = social, .title = {first}, .message = {second}},
      {.kind = 41,
       .script = social,
       .title = {first, "미스테리 박스 라이선스를"},
       .message = {second, "모두 보유하고 있습니다."},
       .onOk = enableBoxes},
      {.kind = 42,
       .script = social,
       .title = {first, "탈퇴후 하루가 지나야 철회가"},
       .message = {second, "가능합니다!"},
       .button = "게임종료",
       .onOk = endGame},
      {.kind = 43,
       .script = small,
       .title = {shortTitle, "샵 꾸미기 점수가 부족하여 구매할 수 없습니다."},
       .message = {shortText, "샵에 더많은 가구를 배치해 보세요"},
       .show = showDecorationShort,
       .onOk = enableWhoAsked},
      {.kind = 44, .script = social, .title = {first}, .message = {second}},
      {.kind = 45, .script = social, .title = {first}, .message = {second}},
      {.kind = 46, .script = social, .title = {first}, .message = {second}, .onOk = endGame},
      {.kind = 47,
       .script = social,
       .title = {first},
       .message = {second},
       .show = [](Popup& popup) { popup.hideOk(); }},
      {.kind = 48, .script = "UI_Resources/new_service_popup.xml", .title = {overWindow}},
      {.kind = 49, .script = small, .title = {first}, .message = {{.at = {138, 90}, .color = {255, 0, 0}}, "", 8}},
      {.kind = 50,
       .script = small,
       .title = {standing({137, 110}), "", 12},
       .message = {standing({137, 85}), "", 12},
       .onOk = enableCashShop},
      {.kind = 51,
       .script = small,
       .title = {standing({137, 78}), "", 12},
       .message = {standing({137, 63})},
       .show = showExtension,
       .onOk = enableCashShop},
      {.kind = 52,
       .script = small,
       .title = {standing({137, 105}), "캐시가 부족합니다.", 12},
       .message = {standing({137, 85}), "충전 후 구입해주세요.", 12},
       .onOk = enableCashShop},
      {.kind = 53,
       .script = small,
       .title = {standing({137, 105}), "설정 파일이 초기화되었습니다.", 12},
       .message = {standing({137, 85}), "확인버튼을 눌러주세요.", 12}},
  };
  // Appended last, and find takes the first match, so a number used in both places would resolve
  // to the row above.
  const auto about = furnitureMessages();
  messages.insert(messages.end(), about.begin(), about.end());
  return messages;
}

}  // namespace

const XmlMessage* XmlMessage::find(int kind) {
  // Built once, on the first call, and never changed afterwards. The pointers handed out therefore
  // stay valid, which matters because an open popup keeps a reference to its row.
  static const std::vector<XmlMessage> messages = allMessages();
  const auto found =
      std::find_if(messages.begin(), messages.end(), [&](const XmlMessage& m) { return m.kind == kind; });
  // Null for an unknown kind, which PopupXmlOneButton::open passes on to its caller.
  return found == messages.end() ? nullptr : &*found;
}
