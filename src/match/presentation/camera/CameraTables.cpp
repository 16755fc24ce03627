#include "match/presentation/camera/CameraTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(CameraDataTBL)
TABLE(CameraDataDOFTBL)
TABLE(HitCameraMovementTBL)
