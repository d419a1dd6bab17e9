#pragma once

#include <string>

/// Requests about guest books. `ownerId` is the user id of the owner.
namespace ZupSendDataSocial {

void callGusetBookList(int ownerId, int page);
/// `isSecret` is 1 if only the owner may read the entry, otherwise 0.
void callGusetBookSave(int ownerId, int isSecret, const std::string& message);
void callGusetBookDelete(const std::string& entryId);

}  // namespace ZupSendDataSocial
