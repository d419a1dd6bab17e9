#include "src/features/social/profile/ZupSendDataProfile.h"

#include "src/net/Request.h"

void ZupSendDataSocial::callGetUserProfile(int64_t memberNo, int purpose) {
  Request request("getuserprofile");
  request.addText(std::to_string(memberNo)).addEcho(purpose);
  if (purpose == forStart) request.send(ServerScript::user);
  else request.sendOnce(ServerScript::user);
}

void ZupSendDataSocial::callSaveUserProfile(int age, int gender, const std::string& greeting, int level) {
  Request("saveuserprofile")
      .addUserId()
      .addNumber(age)
      .addNumber(gender)
      .addText(greeting)
      .addNumber(level)
      .send(ServerScript::user);
}

void ZupSendDataSocial::callSaveUserPhoto(const std::string& photo, int oldPhotoFlag) {
  if (!photo.empty())
    Request("saveuserphoto").addUserId().addText(photo).addEcho(oldPhotoFlag).send(ServerScript::user);
}
