#include "src/data/inventories/ZupSendDataLicenseMtrl.h"

#include "src/net/Request.h"

void ZupSendDataLicenseMtrl::callLicenseMtrlBuy(const std::vector<ObtainedMaterial>& obtainedMaterials, int licence) {
  JsonList data;
  JsonList materialNumbers;
  for (const ObtainedMaterial& obtained : obtainedMaterials) {
    data.addRow(obtained.material, obtained.count, obtained.source);
    materialNumbers.add(obtained.material);
  }
  Request request("licensematerialbuy");
  // The reply repeats "rdata2". From it, the handler learns which materials the player gets.
  request.addUserId().addList(data).addField("rdata2", materialNumbers);
  if (licence == noLicence) request.send(ServerScript::license);
  else request.sendOnce(ServerScript::license, "materials for licence " + std::to_string(licence));
}
