#pragma once

class btCollisionDispatcher;

namespace Engine {

// Most of the simulation's time would go into finding where a hundred pieces touch the floor. To a bare hull that lies
// well within one face of a box, that face is a plane, and the nearest corner tells all. Others go the usual way.
void TreatWallsAsPlanesForPieces(btCollisionDispatcher& dispatcher);

}  // namespace Engine
