#include "src/data/inventories/ZupSendDataLicenseMtrl.h"

#include "src/net/Request.h"

void ZupSendDataLicenseMtrl::callLicenseMtrlBuy(const std::vector<Unit>& units, int licence) {
  JsonList data;
  JsonList materials;
  for (const Unit& unit : units) {
    data.addRow(unit.material, unit.count, unit.kind);
    materials.add(unit.material);
  }
  Request request("licensematerialbuy");
  request.userId().list(data).field("rdata2", materials);
  if (licence == noLicence) request.send(Procedure::license);
  else request.sendOnce(Procedure::license, "materials for licence " + std::to_string(licence));
}
