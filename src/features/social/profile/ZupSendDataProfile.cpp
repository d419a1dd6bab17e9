#include "src/features/social/profile/ZupSendDataProfile.h"

#include "src/net/Request.h"

void ZupSendDataSocial::callGetUserProfile(int64_t memberNo, int purpose) {
  Request request("getuserprofile");
  request.text(std::to_string(memberNo)).echo(purpose);
  if (purpose == forStart) request.send(Procedure::user);
  else request.sendOnce(Procedure::user);
}

void ZupSendDataSocial::callSaveUserProfile(int age, int gender, const std::string& greeting, int level) {
  Request("saveuserprofile").userId().number(age).number(gender).text(greeting).number(level).send(Procedure::user);
}

void ZupSendDataSocial::callSaveUserPhoto(const std::string& photo, int kind) {
  if (!photo.empty()) Request("saveuserphoto").userId().text(photo).echo(kind).send(Procedure::user);
}
