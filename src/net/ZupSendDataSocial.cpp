#include "src/net/ZupSendDataSocial.h"

#include "src/app/NotBuilt.h"

void ZupSendDataSocial::callSaveUserPhoto(const std::string&, int) {
  notBuilt("ZupSendDataSocial::callSaveUserPhoto");
}
