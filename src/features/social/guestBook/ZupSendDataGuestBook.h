#pragma once

#include <string>

/// Requests about guest books. `ownerId` is the user id of the owner.
namespace ZupSendDataSocial {

/// Requests the entries of a page. The first page is 1.
void callGusetBookList(int ownerId, int page);
/// Writes an entry. `secretFlag` is 1 if only the owner may read it, otherwise 0.
void callGusetBookSave(int ownerId, int secretFlag, const std::string& message);
void callGusetBookDelete(const std::string& entryId);

}  // namespace ZupSendDataSocial
