/*
 * Passes the fields to numbered shader properties each frame; the numbers do not follow the order
 * of the fields, as TimeShift goes to _VarCont8.
 */
#include "ui/widgets/effects/GUFX_Comp_Manual.h"

#include "runtime/object/Reflect.h"

COMPONENT(GUFX_Comp_Manual)

void GUFX_Comp_Manual::OnFrame() {
    Write("_SubCont1", SubtexPosX);
    Write("_SubCont2", SubtexPosY);
    Write("_SubCont3", SubtexScaleX);
    Write("_SubCont4", SubtexScaleY);
    Write("_SubCont5", SubtexRot);
    Write("_VarCont8", TimeShift);
    Write("_VarCont1", SubtexSharpen);
    Write("_VarCont2", SubtexBright);
    Write("_SubCol1", ColorMask);
    Write("_VarCol1", ColorTail);
}
