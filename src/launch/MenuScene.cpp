#include "src/launch/MenuScene.h"

#include <vector>

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/launch/MenuSceneNotice.h"
#include "src/launch/TitleMessage.h"
#include "src/net/QJSsl.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/fitToScreen.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr int pictureZ = 415;
constexpr Color white{255, 255, 255};
constexpr Color black{0, 0, 0};
constexpr char connectingPicture[] = "login_mg_01-hd";

}  // namespace

/// What the title shows and does in a UI state.
struct MenuScene::StateView {
  struct Button {
    const char* caption;
    Color color;
    void (MenuScene::*onPressed)();
  };

  const char* statusPicture = nullptr;      // picture that tells what is happening; null keeps the last one
  std::optional<int> progressPercent = {};  // the progress bar shows this percentage; nullopt leaves it as it is
  const char* message = nullptr;            // text of the message that the player has to answer; null for none
  std::vector<Button> buttons = {};
  void (MenuScene::*onEntered)() = nullptr;
};

const std::map<int, MenuScene::StateView>& MenuScene::stateViews() {
  using Self = MenuScene;
  static const std::map<int, StateView> views{
      {eMENU_UI_NONE, {.statusPicture = connectingPicture}},
      {eMENU_UI_LOGIN, {.onEntered = &Self::showLoginButton}},
      {eMENU_UI_CLIENT_CHECK, {.statusPicture = connectingPicture, .onEntered = &Self::requestClientInfo}},
      {eMENU_UI_VERSION_CHECK, {.statusPicture = "login_mg_03-hd", .onEntered = &Self::updateResources}},
      {eMENU_UI_DOWNLOAD,
       {.statusPicture = "login_mg_05-hd", .progressPercent = 0, .onEntered = &Self::showPercentage}},
      {eMENU_UI_PATCH_DONE,
       {.statusPicture = "login_mg_06-hd", .progressPercent = 100, .onEntered = &Self::prepareStartOfPlay}},
      {eMENU_UI_GUEST_LOGIN, {.statusPicture = connectingPicture, .onEntered = &Self::loginAsGuest}},
      {eMENU_UI_AGREE, {.onEntered = &Self::showTerms}},
      {eMENU_UI_CHECKCOUNT,
       {.statusPicture = connectingPicture, .progressPercent = 15, .onEntered = &Self::waitForMessenger}},
      {eMENU_UI_WAIT_TOKEN, {.statusPicture = connectingPicture, .onEntered = &Self::waitForMessenger}},
      {eMENU_POPUP_SERVICE_CHECK, {.onEntered = &Self::showMaintenance}},
      {eMENU_POPUP_SERVER_INSPECTION,
       {.message = "현재 서비스 점검중입니다.", .buttons = {{"확인", white, &Self::openMaintenancePage}}}},
      {eMENU_POPUP_NETWORK_ERROR,
       {.message = "네트워크 연결 상태가\n원활하지 않습니다.",
        .buttons = {{"확인", white, &Self::retryEveryTwoSeconds}}}},
      {eMENU_POPUP_NEW_CLIENT_VERSION,
       {.message = "새로운 버전을 다운받아야 실행이 가능합니다.",
        .buttons = {{"다운로드", black, &Self::openStoreAndQuit}}}},
      {eMENU_POPUP_NEW_CLIENT_VERSION_EXIST,
       {.message = "새로운 버전이 나왔습니다.\n다운로드 하시겠습니까?",
        .buttons = {{"예", black, &Self::openStorePage}, {"아니오", white, &Self::keepThisVersion}}}},
      {eMENU_POPUP_AUTH_ERROR,
       {.message = "인증에 실패했습니다.", .buttons = {{"확인", white, &Self::retryEveryTwoSeconds}}}},
      {eMENU_POPUP_PATCH_FAILED,
       {.message = "업데이트에 실패했습니다.\n재시도 하시겠습니까?",
        .buttons = {{"확인", white, &Self::retryEverySecond}}}},
      {eMENU_POPUP_MEMBER_OUT,
       {.message = "다른게임에서 계정 탈퇴를 하셨습니다.\n초기화를 진행합니다.",
        .buttons = {{"확인", white, &Self::retryEverySecond}}}},
  };
  return views;
}

Scene* MenuScene::scene() {
  auto* scene = new Scene;
  auto* menu = new MenuScene;
  menu->init();
  scene->addChild(menu, 0, layerTag);
  director::resume();  // a paused engine runs no timers
  return scene;
}

MenuScene::MenuScene() {
  const Point statusPosition{size().width / 2 + 10, 27};
  addPicture("intro_back-hd", {0, 0}, {0, 0});
  loginButton_ = addPicture("login_btn_up-hd", {102, 21}, {0, 0});
  loginButton_->setVisible(false);
  guestButton_ = new cZupSprite(ZupUtility::initTexture("UI_Resources/btn_popup-hd"));
  guestButton_->setPosition({400, 45});
  guestButton_->setVisible(false);
  addChild(guestButton_, pictureZ);
  auto* guestCaption = new Label("게스트로 계속", fontFile, 11, white);
  guestCaption->setPosition(guestButton_->anchorInPoints());
  guestButton_->addChild(guestCaption);
  statusPicture_ = addPicture(connectingPicture, statusPosition, {0.5f, 0.5f});
  loadingGauge_ = new LoadingGauge;
  addChild(loadingGauge_, pictureZ);
  percentBubble_ = addPicture("login_mg_bubble-hd", statusPosition + Point{0, 22}, {0.5f, 0.5f});
  percentBubble_->setVisible(false);
  percentLabel_ = new Label("", fontFile, 12, {98, 46, 132});
  percentLabel_->setPosition(percentBubble_->anchorInPoints() + Point{0, 2});
  percentBubble_->addChild(percentLabel_);
  constexpr Point versionPosition{430, 20};
  addPicture("version-hd", versionPosition, {0.5f, 0.5f});
  versionLabel_ = new Label(MakeStr("Version %s", platform().getClientVersion().c_str()), fontFile, 9, black);
  versionLabel_->setPosition(versionPosition);
  addChild(versionLabel_, pictureZ);
  if (!deviceSqueezesPicture()) fitToScreen(*this);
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
  player().isStartNoticeClosed = false;
  areResourcesUpdated_ = player().hasReturnedToTitle;
  platform().init(this);
  if (platform().getFirstPlay()) {  // a login is saved
    showUiforDRX(eMENU_UI_CHECKCOUNT);
    retryDRXAuth();  // the first attempt
  } else if (platform().GetSocialGuestID() == ZMPManager::noGuest) {
    // No guest is saved on this device, so the player first has to agree to the terms. The first call would show them
    // in the next frame. The second call shows them at once, so that the title doesn't appear without them.
    showUiforDRX(eMENU_UI_AGREE);
    ShowUI(eMENU_UI_AGREE);
  } else if (platform().hasLoggedOut()) {
    showUiforDRX(eMENU_UI_LOGIN);
  } else {
    showUiforDRX(eMENU_UI_GUEST_LOGIN);
  }
}

void MenuScene::onEnter() {
  platform().setMenuScene(this);
  timers::callEvery(timers::eachFrame, {this, &MenuScene::update});
  constexpr int beforeAllOthers = -127;
  touches::addHandler(this, beforeAllOthers, /*swallows=*/true);
}

void MenuScene::onExit() {
  touches::removeHandler(this);
  platform().setMenuScene(nullptr);
}

void MenuScene::update() {
  if (nextUIState_ != uiState_) {
    timers::stop({this, &MenuScene::retryDRXAuth});
    ShowUI(nextUIState_);
  }
  QJSsl::pooling();  // handles one reply
  DrawDownLoadTotalInfo();
}

void MenuScene::showUiforDRX(int state) {
  // The messenger may answer twice. The second answer must not restart the update of the resources.
  const int lastState = nextUIState_;
  const bool isPatching = lastState >= eMENU_UI_VERSION_CHECK && lastState <= eMENU_UI_PATCH_DONE;
  if (state != eMENU_UI_CLIENT_CHECK || !isPatching) nextUIState_ = state;
}

void MenuScene::ShowUI(int state) {
  uiState_ = state;
  RemoveSpritePopup();
  if (!isWaitingForResources()) closeNetworkPopup();
  for (const auto& part : {loginButton_, guestButton_, percentBubble_}) part->setVisible(false);
  const auto found = stateViews().find(state);
  if (found == stateViews().end()) return;
  const StateView& view = found->second;
  if (view.statusPicture) {
    const Point position = statusPicture_->position();
    removeChild(statusPicture_);
    statusPicture_ = addPicture(view.statusPicture, position, {0.5f, 0.5f});
  }
  if (view.progressPercent) {
    loadingGauge_->stopAnimation();
    UpdateLoadingGauge(*view.progressPercent);
  }
  if (view.message) {
    std::vector<TitleMessage::Button> buttons;
    for (const auto& [caption, color, onPressed] : view.buttons)
      buttons.push_back({caption, color, {this, onPressed}});
    showStateMessage(new TitleMessage(view.message, buttons));
  }
  if (view.onEntered) (this->*view.onEntered)();
}

void MenuScene::showStateMessage(Node* popup) {
  stateMessage_ = popup;
  addChild(popup, messageZ);
}

void MenuScene::RemoveSpritePopup() {
  removeChild(stateMessage_);
  stateMessage_ = nullptr;
}

bool MenuScene::touchBegan(const Touch& touch) {
  // PtInRectToSpace() is always false for a hidden button.
  if (ZupUtility::PtInRectToSpace(loginButton_, touch.point)) return login(), true;
  if (!ZupUtility::PtInRectToSpace(guestButton_, touch.point)) return false;
  showUiforDRX(eMENU_UI_GUEST_LOGIN);
  return true;
}

void MenuScene::UpdateLoadingGauge(int percent) {
  loadingGauge_->setVisible(true);
  loadingGauge_->setProgress(percent);
}

void MenuScene::DrawDownLoadTotalInfo() {
  cPatchManager& patcher = *cPatchManager::GetInstance();
  if (const auto progress = patcher.pollProgress()) UpdateLoadingGauge(*progress);
  if (percentBubble_->isVisible() && patcher.doneCount() > 0)
    percentLabel_->setText(MakeStr("%d%%", patcher.doneCount() * 100 / patcher.totalCount()));
}

MenuScene* ZupUtility::getMenuScene() {
  const Scene* scene = director::runningScene();
  return scene ? scene->childByTag<MenuScene>(MenuScene::layerTag) : nullptr;
}
