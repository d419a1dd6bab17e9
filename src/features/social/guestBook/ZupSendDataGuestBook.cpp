#include "src/features/social/guestBook/ZupSendDataGuestBook.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

namespace {

std::string ownId() { return std::to_string(player().userId()); }

}  // namespace

void ZupSendDataSocial::callGusetBookList(int ownerId, int page) {
  Request("getguestbook").text(std::to_string(ownerId)).text(std::to_string(page)).send(Procedure::guest);
}

void ZupSendDataSocial::callGusetBookSave(int ownerId, int isSecret, const std::string& message) {
  Request("setguestbook")
      .text(ownId())
      .text(std::to_string(ownerId))
      .text(std::to_string(isSecret))
      .text(message)
      .sendOnce(Procedure::guest);
}

void ZupSendDataSocial::callGusetBookDelete(const std::string& entryId) {
  Request("delguestbook").text(ownId()).text(entryId).sendOnce(Procedure::guest);
}
