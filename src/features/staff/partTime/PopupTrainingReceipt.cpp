#include "src/features/staff/partTime/PopupTrainingReceipt.h"

#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color black{52, 52, 52};

std::string messageText(PopupTrainingReceipt::Kind kind, const TrainingRequest& request) {
  if (kind == PopupTrainingReceipt::forOwner) {
    if (request.nickname.empty()) return "친구의 도움으로 매출이 상승했습니다.";
    return shortenNameBeforeTitle(request.nickname) + "님으로 인해 매출이 상승했습니다.";
  }
  // If the shop's owner isn't a friend any more, the owner's name is unknown.
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(request.memberNo);
  return owner ? shortenNameBeforeTitle(request.nickname) + "님이 알바비를 보내왔습니다." : "알바비를 보내왔습니다.";
}

void addPhoto(PopupXmlOneButton& popup, const TrainingRequest& request) {
  popup.createSprite("photo_back");
  addMemberPhoto(popup, popup.getPositionControl("photo_back") + Point{3, 3}, request.memberNo,
                 UserPhotoSprite::width50, request.picture, PopupXmlOneButton::zAboveScript);
}

void addReward(PopupXmlOneButton& popup, const TrainingRequest& request) {
  const bool isGold = request.rewardType == 0;  // otherwise experience
  popup.createSprite(isGold ? "gold_m" : "xp_m");
  constexpr float digitSpacing = -1.2f;  // negative, so that the digits overlap a little
  auto* amount =
      new SpriteNumberFont(request.reward, SpriteNumberFont::gold, digitSpacing, SpriteNumberFont::leftAligned);
  amount->setPosition({184, 65});
  popup.addChild(amount, PopupXmlOneButton::zAboveScript);
}

}  // namespace

void PopupTrainingReceipt::announceFinishedJob(Kind kind, const TrainingRequest& request) {
  const bool isWorker = kind == forWorker;
  const auto show = [=](PopupXmlOneButton& popup) {
    uiutil::fitText(popup.addText(messageText(kind, request), 12, textColors::brown, {140, 193}), 252);
    addPhoto(popup, request);
    popup.addText(isWorker ? "수고했어~" : "퇴근할께요~", 12, black, {172, 155});
    addJobPicture(popup, *request.row, {76, 86}, 0.68f, PopupXmlOneButton::zAboveScript);
    popup.addText(request.row->TrainningName, 11, textColors::brown, {184, 101});
    addReward(popup, request);
  };
  PopupXmlOneButton::open({.script = "UI_Resources/popup_alba.xml", .addContent = show, .onOk = [=] {
                             if (isWorker) ZupSendDataTraining::callDataTrainingGreceipt(request);
                             else ZupSendDataTraining::callDataTrainingComplete(request);
                           }});
}
