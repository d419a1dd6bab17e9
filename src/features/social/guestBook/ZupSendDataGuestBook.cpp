#include "src/features/social/guestBook/ZupSendDataGuestBook.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

namespace {

/// The player's user id, for requests that need it as a text.
std::string ownId() { return std::to_string(player().userId()); }

}  // namespace

void ZupSendDataSocial::callGusetBookList(int ownerId, int page) {
  Request("getguestbook").addText(std::to_string(ownerId)).addText(std::to_string(page)).send(ServerScript::guest);
}

void ZupSendDataSocial::callGusetBookSave(int ownerId, int secretFlag, const std::string& message) {
  Request("setguestbook")
      .addText(ownId())
      .addText(std::to_string(ownerId))
      .addText(std::to_string(secretFlag))
      .addText(message)
      .sendOnce(ServerScript::guest);
}

void ZupSendDataSocial::callGusetBookDelete(const std::string& entryId) {
  Request("delguestbook").addText(ownId()).addText(entryId).sendOnce(ServerScript::guest);
}
