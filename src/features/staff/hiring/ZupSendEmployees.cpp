#include "src/features/staff/hiring/ZupSendEmployees.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendEmployees::callDataEmployees(const NpcData& npc, int cardIndex) {
  Request request("myclerkhire");
  request.addUserId().addNumber(npc.npc_id);
  const Price price = npc.price();
  const int money = static_cast<int>(price.currency);
  // If the clerk costs nothing, the price is left out.
  if (price.currency == Money::gold || price.currency == Money::cash)
    request.addNumber(money).addEcho(money, price.amount, cardIndex);
  else request.addEcho(money, cardIndex);
  // `kind` is 1 for a special clerk, and `Time` is for how many days such a clerk stays. The text "clerk ..." isn't
  // sent: it lets sendOnce() recognise a second tap, so that the clerk isn't bought twice.
  request.addNumber(npc.kind).addNumber(npc.Time).sendOnce(ServerScript::clerk,
                                                           "clerk " + std::to_string(npc.npc_id));
}

void ZupSendEmployees::callDataClerkJobChange(int clerkId, int job, int cardIndex) {
  Request("myclerkjob")
      .addUserId()
      .addNumber(clerkId)
      .addNumber(job)
      .addEcho(cardIndex, clerkId, job)
      .send(ServerScript::clerk);
}

void ZupSendData::callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash) {
  sendNamedValues("hirestaff", {{"user_id", player().userId()},
                                {"site_id", memberNo},
                                {"nickname", nickname},
                                {"gender", gender},
                                {"cash", cash}});
}

void ZupSendDataClerk::callClerkHire() {
  constexpr int npcId = 2, cash = 2;
  Request("myclerkhire").addUserId().addNumber(npcId).addNumber(cash).send(ServerScript::clerk);
}
