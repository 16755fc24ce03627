#pragma once
#include "foundation/tables/Table.h"
#include "match/presentation/CameraData.h"

// Several rows of one type are variants, of which chance picks one.
class CameraDataTBL : public GroupTable<CameraDataTBL, CameraData, &CameraData::type> {};

struct CameraDOFData {
    int no = 0;
    CameraType type = CameraType::None;
    CameraData::DOF dof;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(no, type, dof.focusType, dof.focusPosition.x, dof.focusPosition.y, dof.focusPosition.z,
                   dof.focusDistance, dof.aperture, dof.focalLength);
    }
};

// The depth of field of the shot with that number and type.
class CameraDataDOFTBL : public GroupTable<CameraDataDOFTBL, CameraDOFData, &CameraDOFData::type> {
public:
    CameraDataDOFTBL() : GroupTable("CameraData_DOF") {}
};

// Min_Dist and Max_Dist are the values for the shortest and the longest ball; a rate is seconds for each of its flight.
ENUM(HitCameraMovementDataType, Distance_Lerp_Min, Distance_Lerp_Max, Cam_Move_X_Min_Dist, Cam_Move_X_Max_Dist,
     Cam_Move_Y_Min_Dist, Cam_Move_Y_Max_Dist, Cam_Move_Z_Min_Dist, Cam_Move_Z_Max_Dist, Cam_Move_Time_Rate,
     Cam_Move_Time_Min, Cam_Move_Time_Delay, Cam_Follow_Time_Rate, Cam_Follow_Time_Min, Cam_Follow_Time_Delay,
     Cam_Fov_Min_Dist, Cam_Fov_Max_Dist, Cam_Fov_Time_Rate, Cam_Fov_Time_Min, Cam_Fov_Time_Delay, Max)

// How the camera goes after a batted ball.
class HitCameraMovementTBL : public DefineTable<HitCameraMovementTBL, HitCameraMovementDataType, float> {};
