#include "src/features/staff/hiring/ZupSendEmployees.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendEmployees::callDataEmployees(const NpcData& npc, int row) {
  Request request("myclerkhire");
  request.userId().num(npc.npc_id);
  const Price price = npc.price();
  const int money = static_cast<int>(price.money);
  if (price.money == Money::gold || price.money == Money::cash) request.num(money).echo(money, price.amount, row);
  else request.echo(money, row);
  request.num(npc.kind).num(npc.Time).sendOnce(Procedure::clerk, "clerk " + std::to_string(npc.npc_id));
}

void ZupSendEmployees::callDataClerkJobChange(int clerk, int job, int row) {
  Request("myclerkjob").userId().num(clerk).num(job).echo(row, clerk, job).send(Procedure::clerk);
}

void ZupSendData::callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash) {
  sendNamedValues("hirestaff", {{"user_id", player().userId()},
                                {"site_id", memberNo},
                                {"nickname", nickname},
                                {"gender", gender},
                                {"cash", cash}});
}

void ZupSendDataClerk::callClerkHire() { Request("myclerkhire").userId().num(2).num(2).send(Procedure::clerk); }
