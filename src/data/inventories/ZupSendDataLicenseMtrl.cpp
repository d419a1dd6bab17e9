#include "src/data/inventories/ZupSendDataLicenseMtrl.h"

#include "src/net/Request.h"

void ZupSendDataLicenseMtrl::callLicenseMtrlBuy(const std::vector<Unit>& units) {
  JsonList data;
  JsonList materials;
  for (const Unit& unit : units) {
    data.row(unit.material, unit.count, unit.kind);
    materials.add(unit.material);
  }
  Request("licensematerialbuy").id().list(data).field("rdata2", materials).send(Procedure::license);
}
