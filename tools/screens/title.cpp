#include "src/data/ZupGameData.h"
#include "src/launch/MenuScene.h"
#include "src/launch/QDPopupServerErr.h"
#include "tools/screens/Gallery.h"

namespace {

const GallerySection title("title", [](Gallery& gallery) {
  const auto show = [&](const std::string& name, int state, Node* message = nullptr) {
    constexpr int inFrontOfAll = 1000;
    auto* title = new MenuScene;
    gallery.stage.scene().addChild(title, inFrontOfAll, MenuScene::layerTag);
    title->showUiforDRX(state);
    if (message) title->addChild(message, inFrontOfAll);
    gallery.savePicture(name, 0.1);
    gallery.stage.scene().removeChild(title);
  };
  using enum Title::UIState;
  show("login", eMENU_UI_LOGIN);
  show("terms", eMENU_UI_AGREE);
  show("signing-in", eMENU_UI_CHECKCOUNT);
  show("version-check", eMENU_UI_VERSION_CHECK);
  show("download", eMENU_UI_DOWNLOAD);
  show("download-stuck", eMENU_UI_DOWNLOAD, new QDPopupServerErr(QDPopupServerErr::unstableNetwork));
  show("storage-full", eMENU_UI_DOWNLOAD, new QDPopupServerErr(QDPopupServerErr::fullStorage));
  show("download-done", eMENU_UI_PATCH_DONE);
  show("download-failed", eMENU_POPUP_PATCH_FAILED);
  show("new-client", eMENU_POPUP_NEW_CLIENT_VERSION_EXIST);
  show("new-client-needed", eMENU_POPUP_NEW_CLIENT_VERSION);
  show("network-error", eMENU_POPUP_NETWORK_ERROR);
  show("authentication-failed", eMENU_POPUP_AUTH_ERROR);
  show("account-left", eMENU_POPUP_MEMBER_OUT);
  show("closed", eMENU_POPUP_SERVER_INSPECTION);
  for (const int sentences : {1, 3, 15, 50}) {
    std::string& text = player().clientInfo[ZupGameData::maintenanceMessage] = "더 예쁜 모습으로 만나요!\n";
    for (int i = 0; i < sentences; ++i) text += "오늘 오후 6시에 문을 열어요. ";
    show("closed-" + std::to_string(sentences), eMENU_POPUP_SERVICE_CHECK);
  }
});

}  // namespace
