#include "src/app/NotBuilt.h"
#include "src/net/ZupSendData.h"

void ZupSendData::callSaveVisitBonus(int, int) { notBuilt("ZupSendData::callSaveVisitBonus"); }
void ZupSendData::saveAP(int) { notBuilt("ZupSendData::saveAP"); }
void ZupSendData::callHangerStackLoad() { notBuilt("ZupSendData::callHangerStackLoad"); }
void ZupSendData::callGetFSlot() { notBuilt("ZupSendData::callGetFSlot"); }
void ZupSendData::callConfirmLevelUp() { notBuilt("ZupSendData::callConfirmLevelUp"); }
