#include "src/features/social/guestBook/ZupSendDataGuestBook.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

namespace {

std::string ownId() { return std::to_string(player().userId()); }

}  // namespace

void ZupSendDataSocial::callGusetBookList(int owner, int page) {
  Request("getguestbook").text(std::to_string(owner)).text(std::to_string(page)).send(Procedure::guest);
}

void ZupSendDataSocial::callGusetBookSave(int owner, int secret, const std::string& message) {
  Request("setguestbook")
      .text(ownId())
      .text(std::to_string(owner))
      .text(std::to_string(secret))
      .text(message)
      .sendOnce(Procedure::guest);
}

void ZupSendDataSocial::callGusetBookDelete(const std::string& entry) {
  Request("delguestbook").text(ownId()).text(entry).sendOnce(Procedure::guest);
}
