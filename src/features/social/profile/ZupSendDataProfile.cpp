#include "src/features/social/profile/ZupSendDataProfile.h"

#include "src/net/Request.h"

void ZupSendDataSocial::callGetUserProfile(int64_t memberNo, int asker) {
  Request request("getuserprofile");
  request.text(std::to_string(memberNo)).echo(asker);
  if (asker == forStart) request.send(Procedure::user);
  else request.sendOnce(Procedure::user);
}

void ZupSendDataSocial::callSaveUserProfile(int age, int gender, const std::string& greeting, int level) {
  Request("saveuserprofile").id().num(age).num(gender).text(greeting).num(level).send(Procedure::user);
}

void ZupSendDataSocial::callSaveUserPhoto(const std::string& photo, int kind) {
  if (!photo.empty()) Request("saveuserphoto").id().text(photo).echo(kind).send(Procedure::user);
}
