#include "src/features/social/socialMessages.h"

#include "engine/Director.h"
#include "engine/MainThread.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/tables/Materials.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/profile/PhotoFrame.h"
#include "src/features/social/profile/userPhoto.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/ui/faces/GuideFace.h"
#include "src/ui/faces/UserPhotoManager.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/materialPicturePath.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

using Popup = PopupXmlOneButton;

constexpr int zOverWindow = 100;  // for the photo and the guide's face

/// Says how much cash an invitation has brought. PirkoLink::dialogReward() passes the text.
const NumberedMessages invitationMessage({{.kind = PopupManager::invitationReward, .title = ""}});

// The player's photo

/// Called when the player taps OK. If no new photo was chosen, this sends the photo that the player already has.
void sendPhoto(bool hasNewPhoto) {
  const std::string photo = UserPhotoManager::getInstance()->getUserPhotoPath(platform().getMemberNo());
  if (hasNewPhoto) ZupUtility::userPhotoSendSocial("myPic.jpg", /*isFullPath=*/false);
  else if (!photo.empty()) ZupUtility::userPhotoSendSocial(photo, /*isFullPath=*/true);
  else if (GameScene* gameScene = ZupUtility::getGameScene())
    gameScene->prompts()->SavePhotoState();  // the player isn't asked for a photo again
}

void showPhotoChoice(Popup& popup) {
  const Ptr<PhotoFrame> photo(new PhotoFrame(createMemberPhoto(platform().getMemberNo(), UserPhotoSprite::width50)));
  photo->setPosition(popup.getPositionControl("sp_profile_pic"));
  popup.addChild(photo, zOverWindow);
  popup.addChild(new GuideFace({44, 174}, {39, 154}), zOverWindow);
  popup.addScriptButton("btn_edit", [photo] { photo->openAlbum(); });
  // The tap on OK may also end the typing of the photo's path. The photo then arrives a little later.
  popup.setOnOk([photo] { runOnMain([photo] { sendPhoto(photo->hasNewPhoto()); }); });
}

/// Signs the player out, too, so that somebody else can sign in at the next start.
void signOutAndEndGame() {
  platform().rememberLogout();
  director::end();
}

const XmlMessages messages({{.kind = socialMessages::profilePhotoMessage,
                             .script = "UI_social/pirko_profile_popup2.xml",
                             .title = {{.position = {102, 132}, .anchor = {0, 0}}, "친구에게 보여줄 프로필 사진을"},
                             .message = {{.position = {102, 116}, .anchor = {0, 0}}, "등록합니다."},
                             .addContent = showPhotoChoice},
                            {.kind = socialMessages::messengerNotice,
                             .script = smallMessage::scriptWithHeart,
                             .title = {smallMessage::firstLine},
                             .message = {smallMessage::secondLine},
                             .state = inFront::friendMessage},
                            {.kind = socialMessages::tooEarlyToRejoin,
                             .script = smallMessage::scriptWithHeart,
                             .title = {smallMessage::firstLine, "탈퇴후 하루가 지나야 철회가"},
                             .message = {smallMessage::secondLine, "가능합니다!"},
                             .buttonCaption = "게임종료",
                             .onOk = signOutAndEndGame},
                            {.kind = socialMessages::friendNotice,
                             .script = smallMessage::scriptWithHeart,
                             .title = {smallMessage::firstLine},
                             .message = {smallMessage::secondLine}}});

/// Called if a player whose account is being deleted doesn't want to keep it.
void deleteAccount() {
  platform().gotoUnregister();
  signOutAndEndGame();
}

const XmlQuestions questions({{.kind = socialMessages::keepAccountQuestion,
                               .title = {plainQuestion::title, "로그인", 11},
                               .message = {plainQuestion::middleLine, "탈퇴를 철회하시겠습니까?"},
                               .ok = {"예", ZupSendDataSocial::callGameRejoingame},
                               .cancel = {"게임종료", deleteAccount}}});

struct RewardDescription {
  std::string icon;
  std::string text;
};

RewardDescription giveReward(socialMessages::Reward reward, int materialNumber, int amount) {
  // If the reward isn't a material, the server may send the amount in either of the two values.
  const int count = amount ? amount : materialNumber;
  switch (reward) {
    case socialMessages::cash: player().addCash(count); return {"UI_Resources/cash_m", "캐시 " + groupDigits(count)};
    case socialMessages::licenceMaterial: {
      const LicenseMtrlData* row = LicenseMtrlManager::getInstance()->getItemByID(materialNumber);
      LicenseMtrlInven::getInstance()->add(materialNumber, amount);
      return {materialPicturePath(materialNumber), (row ? row->mtrlName : "") + " " + IntToStr(amount)};
    }
    case socialMessages::beautyProducts:
      player().addM_BMP(count);
      return {"UI_Resources/material_m-hd", "미용재료 " + groupDigits(count)};
    case socialMessages::gold:
      player().addGold(count);
      return {"UI_Resources/gold_L-hd", "골드 " + groupDigits(count)};
    default: return {};
  }
}

constexpr char presentReceivedText[] = "친구를 초대하고 선물을 받았어요!";

/// Asks whether to send the message. `koreanPurpose` is the Korean word for an invitation or a request.
void askToSendMessage(const std::string& koreanPurpose, const PopupPirkoMsg::Message& message, int giftKind = 0,
                      int giftCount = 0) {
  PopupXmlTwoButton::open(
      {.title = {plainQuestion::title, "알림", 13},
       .message = {plainQuestion::middleLine, "피르코톡으로\n" + koreanPurpose + " 메시지를 보내시겠습니까?", 13},
       .ok = {"확인",
              [=] {
                // callSetCollectItem() needs both after the message.
                platform().m_msgSource = giftCount;
                platform().m_msgKind = giftKind;
                PopupPirkoMsg::open(message);
              }},
       .state = inFront::friendQuestion});
}

}  // namespace

void socialMessages::giveInvitationReward(Reward reward, int materialNumber, int amount) {
  const RewardDescription earned = giveReward(reward, materialNumber, amount);
  Popup::open({.script = "UI_social/pirko_friend_find_7pirkolist_popup.xml",
               .title = {{.position = {138, 124}}, presentReceivedText, 12},
               .message = {{.position = {138, 71}}, earned.text, 12},
               .addContent =
                   [icon = earned.icon](Popup& popup) {
                     if (!icon.empty()) popup.addPicture(icon, "", {139, 99});
                   },
               .state = inFront::friendMessage});
}

void socialMessages::showPresentCash(int cash) {
  Popup::open({.script = "UI_social/pirko_friend_list_5.xml",
               .title = {smallMessage::firstLine, presentReceivedText},
               .message = {{.position = {150, 90}, .color = {3, 131, 227}}, "+" + IntToStr(cash), 15},
               .addContent = [](Popup& popup) { popup.createSprite("sp_mtrl"); }});
}

void socialMessages::askToInvite(const PopupPirkoMsg::Message& message) { askToSendMessage("초대", message); }

void socialMessages::askToRequest(const PopupPirkoMsg::Message& message, int giftKind, int giftCount) {
  askToSendMessage("요청", message, giftKind, giftCount);
}

void socialMessages::askToSaveProducts(int friendId) {
  PopupXmlTwoButton::open(
      {.script = "UI_social/pirko_popup_restoration.xml",
       .message = {{.position = {172, 118}}, "친구의 반품된 미용 재료를\n복원시키고 보상을 받으세요!", 12},
       .addContent =
           [](PopupXmlTwoButton& popup) {
             popup.addChild(new GuideFace({135, 235}, {130, 215}), zOverWindow);
             popup.addText("1,000", 11, {}, {180, 80});  // the gold that the player gets
           },
       .ok = {"되살려주기", [friendId] { ZupSendDataBeautyProducts::callDataReviveMtrlShelf(friendId); }}});
}
