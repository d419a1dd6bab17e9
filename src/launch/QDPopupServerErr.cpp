#include "src/launch/QDPopupServerErr.h"

#include "engine/Director.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/launch/MenuScene.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/messages/popups.h"

QDPopupServerErr::QDPopupServerErr(Kind kind) : kind_(kind) {
  load(kind == maintenance ? "UI_Resources/service_check.xml" : "UI_Resources/popup_small_basic_twobtn.xml");
  setPositionCenter();
  const auto addLabel = [&](const std::string& text, Size box, int fontSize, Point position) {
    auto* label =
        new Label(text, fontFile, static_cast<float>(fontSize), box, fonts::Align::centre, textColors::brown);
    label->fitTextToBox();
    label->setPosition(position);
    addChild(label);
  };
  if (kind == maintenance) {
    addLabel(player().clientInfo[ZupGameData::maintenanceMessage], {230, 100}, 11, {165, 135});
  } else if (kind == fullStorage) {
    addPicture("title_notice", "UI_Resources/", {size().width / 2, 168});
    addLabel("저장 공간이 부족해요.\n공간을 비우고 다시 시도해 주세요.", {215, 55}, 11, {136.5f, 112});
    addLabel("어플은 그대로 두세요. 아직 저장되지 않은 골드와 경험치가 들어 있어요.", {215, 55}, 9, {136.5f, 78});
  } else {
    addLabel("네트워크가 불안정합니다.\n재접속을 시도하시겠습니까?", {215, 55}, 11, {136.5f, 112});
    addLabel("로딩중 문제가 계속 될 경우 어플을 삭제 하시고, 다시 설치 해주시기 바랍니다.", {215, 55}, 9,
             {136.5f, 78});
  }
}

void QDPopupServerErr::createControl(const SpriteResource& element) {
  // The script's title says that the network is the problem.
  if (element.id == "sp_title" && kind_ != fullStorage) createSprite(element.id);
  const bool isFirstButton = element.id == "btn_popup_1";
  if (!isFirstButton && element.id != "btn_popup_2") return;
  // During maintenance, the captions are "details" and "close", otherwise "connect again" and "wait".
  const char* caption =
      kind_ == maintenance ? (isFirstButton ? "자세히 보기" : "닫 기") : (isFirstButton ? "재접속" : "기다리기");
  addButton(element.id,
            {this, isFirstButton ? &QDPopupServerErr::showDetailsOrDownloadAgain : &QDPopupServerErr::quitOrWait},
            caption, 12, {68, 13, 13});
}

void QDPopupServerErr::onEnter() {
  popups::setModalBehindPopups(this);
  UIBase::onEnter();
}

void QDPopupServerErr::showDetailsOrDownloadAgain() {
  if (kind_ == maintenance) {
    platform().openUrl(player().clientInfo[ZupGameData::maintenancePage]);
    return director::end();
  }
  if (MenuScene* title = ZupUtility::getMenuScene()) title->startRepatch();
}

void QDPopupServerErr::quitOrWait() {
  if (kind_ == maintenance) return director::end();
  if (MenuScene* title = ZupUtility::getMenuScene()) title->passRepatchNotice();
}
