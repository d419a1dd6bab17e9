#include "src/data/tables/Licences.h"
#include "src/world/people/mindTools.h"

using namespace mind;

int GCharacter::SetTargetFurniture() const {
  const Service* service = services::of(m_waitService);
  return service ? service->furniture : noFurniture;
}

void GCharacter::make_next_serv_AI() {
  const int wanted = m_license ? m_license->Kind : noStep;
  const auto advance = [this](int step, Work work) {
    m_waitService = step;
    m_curAIWork = work;
  };
  switch (m_waitService) {
    case noStep:
      if (wanted == cut || wanted == perm) advance(cut, AI_SERV_WAIT);
      else if (wanted >= dye && wanted <= henna) advance(wanted, AI_SERV_WAIT);
      else advance(finished, AI_SERV_END);
      break;
    case cut:
      if (wanted == perm) advance(perm, AI_SERV_END_WAIT);
      else if (wanted == cut || wanted == dye) advance(shampoo, AI_SERV_END_WAIT);
      else advance(finished, AI_SERV_END);
      break;
    case perm:
    case dye: advance(shampoo, AI_SERV_END_WAIT); break;
    case shampoo: advance(dry, AI_SERV_END_WAIT); break;
    default: advance(finished, AI_SERV_END);
  }
  m_nextTargetKind = SetTargetFurniture();
}

void GCharacter::make_direct_serv_AI() {
  const auto isFree = [](int kind) { return furnishings().getLocationFree(kind); };
  if (m_waitService != noStep || !m_license || isFree(furniture::cut)) return;
  // The step before the one that he can have.
  const bool wantsPerm = m_license->Kind == perm;
  const bool isForHair = wantsPerm || m_license->Kind == cut || m_license->Kind == dye;
  if (wantsPerm && isFree(furniture::perm)) m_waitService = cut;
  else if (isForHair && isFree(furniture::shampoo)) m_waitService = wantsPerm ? perm : cut;
}

bool GCharacter::Is_waitService(int kind) const {
  return m_waitService == shampoo || m_waitService == dry || (m_license && m_license->Kind == kind);
}

std::optional<IntPoint> GCharacter::Get_My_Front() const {
  switch (m_direction) {
    case grid::Walk::upRight: return grid::neighbour(m_currTile, grid::upRight);
    case grid::Walk::upLeft: return grid::neighbour(m_currTile, grid::upLeft);
    case grid::Walk::downRight: return grid::neighbour(m_currTile, grid::downRight);
    case grid::Walk::downLeft: return grid::neighbour(m_currTile, grid::downLeft);
    default: return {};
  }
}

std::optional<IntPoint> GCharacter::Get_Service_Side() const {
  return furnishings().GetPosOccupiedFurniture(m_chaIndex, m_nextTargetKind);
}

std::optional<IntPoint> GCharacter::Get_Cur_Service_front() const {
  return furnishings().GetPosOccupiedFurniture(m_chaIndex, m_curTargetKind);
}
