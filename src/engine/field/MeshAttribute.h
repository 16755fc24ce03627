#pragma once
#include "runtime/base/Enum.h"

// What a surface of the stadium is made of: it decides how the ball comes back from it.
ENUM(MeshAttribute, NN_Normal, IR_WireMesh, HD_Cement, FS_Fence, WB_Web, MD_Mound, HR_HomerunChecker, HD_Stand,
     OT_Stadium, TG_Target, Max)
