#include "src/features/staff/ZupSendEmployees.h"

#include "src/data/tables/Staff.h"
#include "src/net/Request.h"

void ZupSendEmployees::callDataEmployees(const NpcData& npc, int row) {
  Request request("myclerkhire");
  request.id().num(npc.npc_id);
  if (npc.cost_type == 1) request.num(npc.cost_type).echo(npc.cost_type, npc.cost_gold, row);
  else if (npc.cost_type == 2) request.num(npc.cost_type).echo(npc.cost_type, npc.cost_cash, row);
  else request.echo(npc.cost_type, row);
  request.num(npc.kind).num(npc.Time).send(Procedure::clerk);
}

void ZupSendEmployees::callDataClerkJobChange(int clerk, int job, int row) {
  Request("myclerkjob").id().num(clerk).num(job).echo(row, clerk, job).send(Procedure::clerk);
}
