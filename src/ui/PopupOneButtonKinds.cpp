/*
 * Holds the table of one-button messages and the small actions behind their OK buttons.
 * PopupOneButton finds a row by number, shows its text() and, on closing, either ends the game or
 * calls the row's onOk. The actions share one signature, the play scene and the state of whatever
 * the message covered, and many ignore the second. Numbers inside a text come from functions that
 * are called when the text is made, so the rows themselves stay constant.
 */
#include "src/ui/PopupOneButtonKinds.h"

#include <algorithm>
#include <array>
#include <vector>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/CPannelAddAngel.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/social/ZupCallBackUserVisit.h"
#include "src/net/ZupSendData.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/PopupManager.h"
#include "src/ui/Screen.h"
#include "src/world/map/shopSize.h"

namespace {

int level() { return player().getM_level(); }

// Messages 1 and 2 unlock the panel whatever they covered. When the panel isn't there, nothing
// happens.
void unlockWings(GameScene& play, int) {
  if (auto* wings = play.childByTag<CPannelAddAngel>(CPannelAddAngel::sceneTag)) wings->setTouchLock(false);
}

// Message 49 unlocks the wings only when it lay directly on their panel; over another screen it
// just closes.
void unlockWingsIfOpen(GameScene& play, int covered) {
  if (covered == CPannelAddAngel::sceneTag) unlockWings(play, covered);
}

void hideTop(GameScene& play, int) { play.getGameUI()->hideTopMyUI(); }

void openMenuAgain(GameScene& play, int) { play.getGameUI()->addMainMenuTouchDelegate(); }

// Gives the controls back after message 41; without a deco shop on the scene it does nothing.
void enableDecoShop(GameScene& play, int) {
  if (auto* shop = play.childByTag<UIDecoShop>(UIDecoShop::sceneTag)) shop->setControlEnable(true);
}

// Credits what showSales() displayed, the plain sales and the bonus together. The labels are
// refreshed after both additions so that they show the new totals.
void takeSales(GameScene& play, int covered) {
  const auto& away = player().away;
  player().addEXP(away.experience + away.bonusExperience);
  // One part is widened before adding, so the sum is made in 64 bits: 2,000,000,000 and
  // 500,000,000 would not fit an int.
  player().addGold(int64_t{away.gold} + away.bonusGold);
  play.getGameUI()->LabelTTFWithExp();
  play.getGameUI()->LabelTTFWithGold();
  // The menu takes touches again only if the message lay on state 1, the number backToPlay() sets
  // for the play scene. Over another screen the menu stays as it is.
  if (covered == 1) openMenuAgain(play, covered);
  ZupSendData::callHangerStackLoad();
}

void thankForOrder(GameScene& play, int covered) {
  constexpr int order = 2;
  play.prompts()->createRandomViralPoint({player().shownMemberNo}, order);
  hideTop(play, covered);
}

// Brings back both parts of the HUD before the main menu takes touches again.
void showHud(GameScene& play, int covered) {
  play.getGameUI()->showMainUI();
  play.getGameUI()->showTopUI();
  openMenuAgain(play, covered);
}

// Clears the same flag as both answers of the two-button event notice, so either kind of popup
// settles the alert.
void forgetEvent(GameScene&, int) { PlayState::current().isEventAlertDue = false; }

void toFurniture(GameScene& play, int) {
  play.getGameUI()->removeTargetTouchDelegate();
  play.getGameUI()->hideSubUIAction();
  ZupSendData::callGetFSlot();
}

void toMysteryShop(GameScene&, int) { Screen::open(inFront::mysteryShop); }

void goHome(GameScene&, int) { ZupCallBackUser::loadOwnShop(); }

// Shared by messages 27 to 30, which differ only in the function that supplies the level.
constexpr char morePlaces[] = "%d 레벨 때 더 놓을 수 있어요.";
constexpr char backToLogin[] = "게임 정보를 불러올 수 없습니다.\n로그인 화면으로 돌아갑니다.";

const std::vector<MessageKind>& kinds() {
  // Built on the first call and never changed, so pointers from find() stay good. Rows without
  // names follow the member order: kind, message, onOk, number. A row that has to skip a member
  // names all of them, since C++ doesn't allow mixing the two. What is left out takes the header's
  // default, such as the title and the small window. Message 21 rounds up to the next multiple of
  // five: level 7 gives 10, and level 10 gives 15.
  static const std::vector<MessageKind> kinds = {
      {.kind = 0,
       .message = "짝짝짝! 축하드려요!\n친구샵 방문 보너스를 받으셨네요!",
       .onOk = hideTop,
       .title = "친구샵 방문 보너스",
       .button = "확인",
       .window = MessageKind::Window::visitBonus},
      {1, "날개 아이템 구매가 완료 되었어요.", unlockWings},
      {2, "무료 날개 아이템은 연속으로 사용할 수 없습니다.", unlockWings},
      {3, "단추 아이템은 판매 할 수 없습니다."},
      {4, "골드 구매가 완료 되었습니다."},
      {5, "AP 충전이 완료 되었습니다."},
      {6, "이미 제작 중이에요~"},
      {7, "AP가 부족합니다."},
      {8, "행거 용량이 부족합니다."},
      {9, "재봉 점원이 없으면\n재봉틀이 작동을 하지 않아요."},
      {10, "레벨업을 하면 더 놓을 수 있어요."},
      {.kind = 11, .message = "레벨이 더 높아져야\n설치할 수 있는 가구에요.", .place = {137, 100}},
      {12, "샵에 문은 반드시\n1개 이상 있어야 합니다."},
      {13, "2레벨부터 이용 가능 합니다."},
      {14, "3레벨부터 이용 가능 합니다.", openMenuAgain},
      {15, "4레벨부터 이용 가능 합니다."},
      {16, "5레벨부터 이용 가능 합니다."},
      {17, "해당 가구를 다운로드 중입니다.\n잠시만 기다려 주세요."},
      {18, "네트워크 연결이 원활하지 않아 게임을 플레이할 수 없습니다.\n로그인 화면으로 돌아갑니다."},
      {.kind = 19,
       .message = "네트워크 상태가 원활하지 않습니다.\n접속환경을 확인하시고 다시 시도해 주세요.",
       .place = {135, 95}},
      {20, "데이터베이스 에러(invalid type) 입니다.\n개발사에 문의해 주세요."},
      {.kind = 21, .message = "%d 레벨이 되시면 샵이 확장 됩니다.", .number = [] { return level() / 5 * 5 + 5; }},
      {22, "다른 곳에서 중복 접속을 했습니다.\n로그인 화면으로 돌아갑니다."},
      {23, "데이터베이스 에러(seq 중복) 입니다.\n개발사에 문의해 주세요."},
      {.kind = 27,
       .message = morePlaces,
       .number = [] { return ZupGameData::getLevelHanger(ZupGameData::getHangerLimit(level())); }},
      {.kind = 28,
       .message = morePlaces,
       .number = [] { return ZupGameData::getLevelDressRoom(ZupGameData::getDressRoomLimit(level())); }},
      {.kind = 29,
       .message = morePlaces,
       .number = [] { return ZupGameData::getLevelMannequin(ZupGameData::getMannequinLimit(level())); }},
      {.kind = 30,
       .message = morePlaces,
       .number = [] { return ZupGameData::getLevelMachine(ZupGameData::getMachineLimit(level())); }},
      {31, "의상 제작중에는 점원의 상태를\n변경할 수 없습니다."},
      {32, "단추 충전에 성공하였습니다."},
      {33, "단추 충전에 실패하였습니다.\n잠시후 다시 시도해 주세요."},
      {.kind = 41,
       .message = "%d X %d 확장을 \n 먼저 하셔야 합니다.",
       .onOk = enableDecoShop,
       .number = [] { return getShopSizeWithShopLevel(player().shopExtensionStep + 1); },
       .place = {137, 100}},
      {42, "레벨이 16일때 도시 맵으로\n 이동하신 후 확장이 \n가능 합니다."},
      {.kind = 43, .message = "샵을 비우신 동안 이만큼 팔았어요!", .onOk = takeSales, .place = {135, 128}},
      {.kind = 44,
       .message = "축하드려요!\n코디게임 레벨이 %d가 되었습니다.",
       .number = [] { return player().dpGameLevel; },
       .title = "코디게임"},
      {.kind = 45,
       .message = "%d 레벨이 되셔야 샵 확장이 가능 합니다.",
       .number = [] { return player().shopExtendLv; }},
      {.kind = 46, .message = "주문 신청을 성공으로\n완료 하였어요!", .onOk = thankForOrder, .place = {135, 95}},
      {49, "보유 단추가 부족합니다.", unlockWingsIfOpen},
      {.kind = 52, .message = "게임서버와 접속이 끊어 졌습니다.\n프로그램을 종료 합니다!", .place = {135, 95}},
      {54, "의상 제작중에는 이용하실수 없습니다.", showHud},
      {55, "다른 게임에서 계정탈퇴를 하셨습니다.\n로그인 화면으로 돌아갑니다."},
      {56, backToLogin},
      {57, "재료 아이템 구매가 완료 되었어요."},
      {59, "즉시 판매가 완료 되었어요."},
      {60, "오늘의 재료가 변경되었어요.\n다시 한번 확인해 주세요."},
      {.kind = 61, .message = "", .onOk = forgetEvent, .title = "", .button = "닫기"},
      {62, "\n이벤트 기간이 만료 되었어요."},
      {.kind = 77, .message = "", .title = ""},
      {78, "\n해당 기능성 가구의 제한을 초과 하였어요!"},
      {79, "재봉틀과 행거가 최소한 각각 한 개씩은 있어야 합니다.\n\n가구상점으로 이동합니다.", toFurniture},
      {.kind = 80,
       .message = "하루 한 번만 얻을 수 있는 특별한 아이템이에요!",
       .onOk = toMysteryShop,
       .title = "황금열쇠 획득",
       .button = "미스테리샵 보러가기",
       .window = MessageKind::Window::goldenKey},
      {85, "미용 재료가 부족합니다!"},
      {PopupManager::shopClosed, "샵을 불러올 수 없습니다.\n내 샵으로 돌아갑니다.", goHome},
  };
  return kinds;
}

}  // namespace

const MessageKind* MessageKind::find(int kind) {
  // A plain search in table order, so if a number were entered twice the first row would win.
  const auto found =
      std::find_if(kinds().begin(), kinds().end(), [&](const MessageKind& k) { return k.kind == kind; });
  return found == kinds().end() ? nullptr : &*found;
}

std::string MessageKind::text() const {
  std::string text = message;
  constexpr int event = 61;
  const GameScene* play = ZupUtility::getGameScene();
  // Message 61 has an empty text in the table; its words come from the current event. Without a
  // play scene it stays empty.
  if (kind == event && play)
    text = PlayState::current().eventAlert.title + "\n" + PlayState::current().eventAlert.text;
  // Each pass replaces the first "%d" left, and number() is called anew for each. Message 41 has
  // two, so a size of 8 reads "8 X 8". The loop ends because a replaced "%d" is gone for good.
  // Rows without a number function are never searched, so a "%d" there would be shown as it is.
  for (size_t at; number && (at = text.find("%d")) != std::string::npos;) text.replace(at, 2, IntToStr(number()));
  return text;
}

// This list is kept apart from the table. A new row that must end the game has to be entered here
// too, otherwise OK merely closes it.
bool MessageKind::endsTheGame() const {
  constexpr std::array last = {18, 19, 20, 22, 23, 52, 55, 56};
  return std::find(last.begin(), last.end(), kind) != last.end();
}
