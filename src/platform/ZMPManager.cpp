#include "src/platform/ZMPManager.h"

#include "src/app/NotBuilt.h"
#include "src/data/cFriendManager.h"

void ZMPManager::init(MenuScene*) { notBuilt("ZMPManager::init"); }
void ZMPManager::checkAccount() { notBuilt("ZMPManager::checkAccount"); }
void ZMPManager::login() { notBuilt("ZMPManager::login"); }
void ZMPManager::guestlogin() { notBuilt("ZMPManager::guestlogin"); }
void ZMPManager::logout() { notBuilt("ZMPManager::logout"); }
void ZMPManager::unreigster() { notBuilt("ZMPManager::unreigster"); }
void ZMPManager::setLoginStep(eLOGIN_STEP) { notBuilt("ZMPManager::setLoginStep"); }
bool ZMPManager::checkMemberNo() const { return true; }
bool ZMPManager::LoadLoginData() { return notBuilt("ZMPManager::LoadLoginData"), false; }
void ZMPManager::saveFirstPlay() { notBuilt("ZMPManager::saveFirstPlay"); }
void ZMPManager::ClearFirstPlay() { notBuilt("ZMPManager::ClearFirstPlay"); }
std::string ZMPManager::GetSocialGuestID() const { return notBuilt("ZMPManager::GetSocialGuestID"), "A"; }
void ZMPManager::SetSocialGuestID(const std::string&) { notBuilt("ZMPManager::SetSocialGuestID"); }
void ZMPManager::setNickName(const std::string& name) {
  if (!name.empty()) m_nickName = name;
}
void ZMPManager::setMyDiaryMent(const std::string&) { notBuilt("ZMPManager::setMyDiaryMent"); }
std::string ZMPManager::getUserPhotoFilePath(int64_t memberNo) const {
  return memberNo == m_memberNo ? m_picPath : cFriendManager::GetInstance()->getPicturePath(memberNo);
}
void ZMPManager::reqUserProfile(int64_t) { notBuilt("ZMPManager::reqUserProfile"); }
