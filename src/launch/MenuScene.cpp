#include "src/launch/MenuScene.h"

#include <cstdlib>
#include <vector>

#include "engine/Director.h"
#include "engine/Settings.h"
#include "engine/Timers.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/Notices.h"
#include "src/launch/MenuSceneClause.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/launch/QDPopupServerErr.h"
#include "src/launch/TitleMessage.h"
#include "src/net/QJSsl.h"
#include "src/platform/FitToScreen.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/play/GameScene.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr int pictureZ = 415;
constexpr int messageZ = 1000;
constexpr int screenZ = 2000;
constexpr Color white{255, 255, 255};
constexpr Color black{0, 0, 0};

ZMPManagerAndroid* platform() { return ZMPManagerAndroid::getInstance(); }
void openPage(ZupGameData::ClientInfo line) { platform()->openUrl(player().clientInfo[line]); }

/// The notices are shown at every start, until the player has seen enough of them for the day.
bool areNoticesDue() {
  const int today = ZupUtility::getToday() % 100;
  if (settings::getInt("NOTICE") == today && settings::getInt("NOTICE_VIEW") > MenuSceneNotice::show) return false;
  settings::setInt("NOTICE", today);
  settings::setInt("NOTICE_VIEW", MenuSceneNotice::show);
  settings::flush();
  return !NoticeDataManager::getInstance()->getTodayList().empty();
}

}  // namespace

/// What a state shows and does. A state without a row only takes away what the last one has left.
struct MenuScene::Screen {
  struct Button {
    const char* caption;
    Color color;
    void (MenuScene::*pressed)();
  };

  const char* status = nullptr;  // the picture that says what is going on; without one the last stays
  std::optional<int> gauge = {};
  const char* message = nullptr;
  std::vector<Button> buttons = {};
  void (MenuScene::*enter)() = nullptr;
};

const std::map<int, MenuScene::Screen>& MenuScene::screens() {
  using Self = MenuScene;
  static const std::map<int, Screen> screens{
      {eMENU_UI_LOGIN, {.enter = &Self::showLoginButton}},
      {eMENU_UI_CLIENT_CHECK, {.enter = &Self::checkClient}},
      {eMENU_UI_VERSION_CHECK, {.status = "login_mg_03-hd", .enter = &Self::checkVersion}},
      {eMENU_UI_DOWNLOAD, {.status = "login_mg_05-hd", .gauge = 0, .enter = &Self::showPercentage}},
      {eMENU_UI_PATCH_DONE, {.status = "login_mg_06-hd", .gauge = 100, .enter = &Self::finishPatch}},
      {eMENU_UI_GUEST_LOGIN, {.enter = &Self::loginAsGuest}},
      {eMENU_UI_AGREE, {.enter = &Self::showTerms}},
      {eMENU_UI_CHECKCOUNT, {.status = "login_mg_01-hd", .gauge = 15}},
      {eMENU_POPUP_SERVICE_CHECK, {.enter = &Self::showServiceCheck}},
      {eMENU_POPUP_SERVER_INSPECTION,
       {.message = "현재 서비스 점검중입니다.", .buttons = {{"확인", white, &Self::openMaintenancePage}}}},
      {eMENU_POPUP_NETWORK_ERROR,
       {.message = "네트워크 연결 상태가\n원활하지 않습니다.", .buttons = {{"확인", white, &Self::tryAgain}}}},
      {eMENU_POPUP_NEW_CLIENT_VERSION,
       {.message = "새로운 버전을 다운받아야 실행이 가능합니다.",
        .buttons = {{"다운로드", black, &Self::leaveForStore}}}},
      {eMENU_POPUP_NEW_CLIENT_VERSION_EXIST,
       {.message = "새로운 버전이 나왔습니다.\n다운로드 하시겠습니까?",
        .buttons = {{"예", black, &Self::openStorePage}, {"아니오", white, &Self::stayWithThisClient}}}},
      {eMENU_POPUP_AUTH_ERROR, {.message = "인증에 실패했습니다.", .buttons = {{"확인", white, &Self::tryAgain}}}},
      {eMENU_POPUP_PATCH_FAILED,
       {.message = "업데이트에 실패했습니다.\n재시도 하시겠습니까?",
        .buttons = {{"확인", white, &Self::tryAgainSoon}}}},
      {eMENU_POPUP_MEMBER_OUT,
       {.message = "다른게임에서 계정 탈퇴를 하셨습니다.\n초기화를 진행합니다.",
        .buttons = {{"확인", white, &Self::tryAgainSoon}}}},
  };
  return screens;
}

Scene* MenuScene::scene() {
  auto* scene = new Scene;
  auto* menu = new MenuScene;
  menu->init();
  scene->addChild(menu, 0, sceneTag);
  director::resume();
  return scene;
}

MenuScene::MenuScene() {
  const Point foot{size().width / 2 + 10, 27};
  spIntroBack_ = addPicture("intro_back-hd", {0, 0}, {0, 0});
  spIntroBack_->setVisible(false);
  spLoginBtn_ = addPicture("login_btn_up-hd", {102, 21}, {0, 0});
  spLoginBtn_->setVisible(false);
  spMessage_ = addPicture("login_mg_01-hd", foot, {0.5f, 0.5f});
  gauge_ = new LoadingGauge("Intro/phone/loading_bg", "Intro/phone/loading_gauge");
  addChild(gauge_, pictureZ);
  spBubble_ = addPicture("login_mg_bubble-hd", foot + Point{0, 22}, {0.5f, 0.5f});
  spBubble_->setVisible(false);
  percentLabel_ = new Label("", fontFile, 12, {98, 46, 132});
  percentLabel_->setPosition(spBubble_->anchorInPoints() + Point{0, 2});
  spBubble_->addChild(percentLabel_);
  versionLabel_ = new Label(MakeStr("Version %s", platform()->getClientVersion().c_str()), fontFile, 9, black);
  versionLabel_->setPosition({430, 20});
  addChild(versionLabel_, messageZ);
  if (!isSqueezedByDevice()) fitToScreen(*this);
}

MenuScene::~MenuScene() = default;

Sprite* MenuScene::addPicture(const std::string& name, Point position, Point anchor) {
  auto* picture = new cZupSprite(ZupUtility::initTexture(name, "Intro/phone/"));
  picture->setAnchor(anchor);
  picture->setPosition(position);
  addChild(picture, pictureZ);
  return picture;
}

void MenuScene::init() {
  player().isNewAccount = false;
  player().isStartNoticeClosed = false;
  patched_ = player().isBackToLogin;
  platform()->init(this);
  if (platform()->getFirstPlay()) {
    showUiforDRX(eMENU_UI_CHECKCOUNT);
    retryDRXAuth();
  } else if (platform()->GetSocialGuestID() == ZMPManager::noGuest) {
    showUiforDRX(eMENU_UI_AGREE);
    ShowUI(eMENU_UI_AGREE);
  } else {
    showUiforDRX(eMENU_UI_GUEST_LOGIN);
  }
}

void MenuScene::onEnter() {
  platform()->setMenuScene(this);
  timers::every(0, {this, &MenuScene::update});
  constexpr int beforeAll = -127;
  touches::add(this, beforeAll, true);
}

void MenuScene::onExit() {
  touches::remove(this);
  platform()->setMenuScene(nullptr);
}

void MenuScene::update() {
  if (pendingUIState_ != UIState_) {
    timers::stop({this, &MenuScene::retryDRXAuth});
    ShowUI(pendingUIState_);
  }
  QJSsl::pooling();
  DrawDownLoadTotalInfo();
}

void MenuScene::showUiforDRX(int state) {
  // The messenger may answer twice: what has come this far doesn't begin again.
  const int now = pendingUIState_;
  const bool isPatching = now >= eMENU_UI_VERSION_CHECK && now <= eMENU_UI_PATCH_DONE;
  if (state != eMENU_UI_CLIENT_CHECK || !isPatching) pendingUIState_ = state;
}

void MenuScene::ShowUI(int state) {
  UIState_ = state;
  RemoveSpritePopup();
  spLoginBtn_->setVisible(false);
  spBubble_->setVisible(false);
  spIntroBack_->setVisible(true);
  const auto found = screens().find(state);
  if (found == screens().end()) return;
  const Screen& screen = found->second;
  if (screen.status) {
    const Point place = spMessage_->position();
    removeChild(spMessage_);
    spMessage_ = addPicture(screen.status, place, {0.5f, 0.5f});
  }
  if (screen.gauge) {
    gauge_->reset();
    UpdateLoadingGauge(*screen.gauge);
  }
  if (screen.message) {
    std::vector<TitleMessage::Button> buttons;
    for (const auto& [caption, color, pressed] : screen.buttons) buttons.push_back({caption, color, {this, pressed}});
    showPopup(new TitleMessage(screen.message, buttons));
  }
  if (screen.enter) (this->*screen.enter)();
}

void MenuScene::showPopup(Node* popup) {
  popup_ = popup;
  addChild(popup, messageZ);
}

void MenuScene::RemoveSpritePopup() {
  removeChild(popup_);
  popup_ = nullptr;
}

bool MenuScene::touchBegan(const Touch& touch) {
  if (!ZupUtility::PtInRectToSpace(spLoginBtn_, touch.point)) return false;
  login();
  return true;
}

void MenuScene::UpdateLoadingGauge(int percent) {
  gauge_->setVisible(true);
  gauge_->show(percent);
}

void MenuScene::DrawDownLoadTotalInfo() {
  cPatchManager& patcher = *cPatchManager::GetInstance();
  if (const auto progress = patcher.takeProgress()) UpdateLoadingGauge(*progress);
  if (spBubble_->isVisible() && patcher.doneCount() > 0)
    percentLabel_->setText(MakeStr("%d%%", patcher.doneCount() * 100 / patcher.totalCount()));
}

// Signing in

void MenuScene::showTerms() { addChild(new MenuSceneClause({this, &MenuScene::viewLoginBtn}), screenZ); }

void MenuScene::viewLoginBtn() {
  showUiforDRX(eMENU_UI_CHECKCOUNT);
  platform()->checkAccount();
}

void MenuScene::showLoginButton() {
  spLoginBtn_->setVisible(true);
  spMessage_->setVisible(false);
  gauge_->setVisible(false);
}

void MenuScene::login() {
  Session::startAnew();  // a guest's number may still be on its way
  showUiforDRX(eMENU_UI_CHECKCOUNT);
  platform()->login();
}

void MenuScene::loginAsGuest() {
  const std::string id = platform()->GetSocialGuestID();
  if (id == ZMPManager::noGuest) {
    constexpr float patience = 15;
    ZupSendDataUser::callGetGuestSocialID();  // whose answer enters this state again
    return timers::once(patience, {this, &MenuScene::giveUpOnGuestId});
  }
  Account::current().userId = id;
  platform()->setMemberNo(std::atoll(id.c_str()));
  platform()->m_guestPlay = true;
  cFriendManager::GetInstance()->AuthFriendInfo();
  showUiforDRX(eMENU_UI_CLIENT_CHECK);
}

void MenuScene::giveUpOnGuestId() {
  if (UIState_ == eMENU_UI_GUEST_LOGIN) showUiforDRX(eMENU_POPUP_NETWORK_ERROR);
}

// The resources

void MenuScene::checkClient() {
  platform()->setDRXState(ZMPManager::drxRunning);
  if (!platform()->getFirstPlay()) platform()->saveFirstPlay();
  cPatchManager::GetInstance()->getClientInfoFileDown();
  passRepatchNotice();
}

void MenuScene::checkVersion() {
  gauge_->reset();
  UpdateLoadingGauge(patched_ ? 100 : 0);
  if (!patched_) return cPatchManager::GetInstance()->preparePatch();
  cPatchManager::GetInstance()->loadPlist();
  showUiforDRX(eMENU_UI_PATCH_DONE);
}

void MenuScene::showPercentage() {
  percentLabel_->setText("0%");
  spBubble_->setVisible(true);
}

void MenuScene::finishPatch() {
  patched_ = true;
  passRepatchNotice();
  timers::stop({this, &MenuScene::loopcheckRepatchTimer});
  platform()->setDRXState(ZMPManager::drxRunning);
  timers::every(0.5f, {this, &MenuScene::onGameStart});
}

void MenuScene::loopcheckRepatchTimer() {
  constexpr int patience = 120;
  const bool isPatching = UIState_ >= eMENU_UI_CLIENT_CHECK && UIState_ <= eMENU_UI_DOWNLOAD;
  if (!isPatching || ++patchSeconds_ <= patience) return;
  timers::stop({this, &MenuScene::loopcheckRepatchTimer});
  networkPopup_ = new QDPopupServerErr(QDPopupServerErr::unstableNetwork);
  addChild(networkPopup_, messageZ);
}

void MenuScene::passRepatchNotice() {
  removeChild(networkPopup_);
  networkPopup_ = nullptr;
  patchSeconds_ = 0;
  timers::every(1, {this, &MenuScene::loopcheckRepatchTimer});
  cPatchManager::GetInstance()->fetchFailed();
}

void MenuScene::startRepatch() {
  removeChild(networkPopup_);
  networkPopup_ = nullptr;
  gauge_->reset();
  cPatchManager::GetInstance()->stopDownloadPatchData();
  cPatchManager::GetInstance()->removeAllPatchLocalData();
  platform()->processKill();
}

// When something is in the way

void MenuScene::showServiceCheck() { showPopup(new QDPopupServerErr(QDPopupServerErr::inspection)); }

void MenuScene::openMaintenancePage() { openPage(ZupGameData::maintenancePage); }

void MenuScene::openStorePage() { openPage(ZupGameData::storePage); }

void MenuScene::leaveForStore() {
  openStorePage();
  director::end();
}

void MenuScene::stayWithThisClient() {
  RemoveSpritePopup();
  timers::once(0.1f, {this, &MenuScene::retryLogin});
}

void MenuScene::retryLogin() { platform()->login(); }

void MenuScene::tryAgain() { retryAfter(2); }

void MenuScene::tryAgainSoon() { retryAfter(1); }

void MenuScene::retryAfter(float seconds) {
  RemoveSpritePopup();
  UIState_ = eMENU_UI_NONE;
  pendingUIState_ = eMENU_UI_NONE;
  timers::every(seconds, {this, &MenuScene::retryDRXAuth});
}

void MenuScene::retryDRXAuth() {
  if (platform()->m_guestPlay) platform()->guestlogin();
  else platform()->checkAccount();
}

// The start of play

void MenuScene::onGameStart() {
  if (notice_) {
    if (!player().isStartNoticeClosed) return;
    removeChild(notice_);
    notice_ = nullptr;
  } else if ((player().isNoticeShownAtStart = areNoticesDue())) {
    versionLabel_->setVisible(false);  // the notices would hide half of it
    notice_ = new MenuSceneNotice;
    notice_->MoveUiAnimation(ZupBaseLayer::Side::right, {});
    addChild(notice_, screenZ);
    return;
  }
  timers::stop({this, &MenuScene::onGameStart});
  setStartGameScene();
}

void MenuScene::setStartGameScene() {
  Scene* scene = GameScene::scene();
  scene->addChild(new Layer, 0, GameScene::baseTag);
  scene->addChild(new Layer, 1, GameScene::mapTag);
  GameScene* play = GameScene::node();
  if (!isSqueezedByDevice()) fitToScreen(*play);
  scene->addChild(play, 3, GameScene::sceneTag);
  play->initVariable();
  PlayState::current().noticeReward = noticeReward;
  director::replace(scene);
}

MenuScene* ZupUtility::getMenuScene() {
  const Scene* scene = director::runningScene();
  return scene ? scene->childByTag<MenuScene>(MenuScene::sceneTag) : nullptr;
}
