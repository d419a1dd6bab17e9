#include "src/features/staff/hiring/ZupSendEmployees.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendEmployees::callDataEmployees(const NpcData& npc, int cardIndex) {
  Request request("myclerkhire");
  request.userId().number(npc.npc_id);
  const Price price = npc.price();
  const int money = static_cast<int>(price.money);
  if (price.money == Money::gold || price.money == Money::cash)
    request.number(money).echo(money, price.amount, cardIndex);
  else request.echo(money, cardIndex);
  request.number(npc.kind).number(npc.Time).sendOnce(Procedure::clerk, "clerk " + std::to_string(npc.npc_id));
}

void ZupSendEmployees::callDataClerkJobChange(int clerkId, int job, int cardIndex) {
  Request("myclerkjob").userId().number(clerkId).number(job).echo(cardIndex, clerkId, job).send(Procedure::clerk);
}

void ZupSendData::callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash) {
  sendNamedValues("hirestaff", {{"user_id", player().userId()},
                                {"site_id", memberNo},
                                {"nickname", nickname},
                                {"gender", gender},
                                {"cash", cash}});
}

void ZupSendDataClerk::callClerkHire() { Request("myclerkhire").userId().number(2).number(2).send(Procedure::clerk); }
