#pragma once

#include <string>

/// Requests about guest books.
namespace ZupSendDataSocial {

void callGusetBookList(int owner, int page);
void callGusetBookSave(int owner, int secret, const std::string& message);
void callGusetBookDelete(const std::string& entry);

}  // namespace ZupSendDataSocial
