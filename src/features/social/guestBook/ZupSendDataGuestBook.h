#pragma once

#include <string>

/// Requests about guest books. `ownerId` is the user id of the owner.
namespace ZupSendDataSocial {

/// Requests the entries of a page. The first page is 1.
void callGusetBookList(int ownerId, int page);
/// `secretFlag` is 1 if other visitors mustn't read the entry, otherwise 0.
void callGusetBookSave(int ownerId, int secretFlag, const std::string& message);
void callGusetBookDelete(const std::string& entryId);

}  // namespace ZupSendDataSocial
