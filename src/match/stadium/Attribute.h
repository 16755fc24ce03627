#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Component.h"

ENUM(MeshAttribute, NN_Normal, IR_WireMesh, HD_Cement, FS_Fence, WB_Web, MD_Mound, HR_HomerunChecker, HD_Stand,
     OT_Stadium, TG_Target, Max)

// What a surface of the stadium is made of: it decides how the ball comes back from it.
class Attribute : public Component {
public:
    MeshAttribute m_MeshAttrib = MeshAttribute::NN_Normal;
    int targetID = 0;

    FIELDS(Component, m_MeshAttrib, targetID)
};
