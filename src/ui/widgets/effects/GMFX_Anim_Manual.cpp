/*
 * Passes the animated fields to the shader each frame; Write skips values that have not changed,
 * so a resting effect asks for no redraw.
 */
#include "ui/widgets/effects/GMFX_Anim_Manual.h"

#include "runtime/object/Reflect.h"

COMPONENT(GMFX_Anim_Manual)

void GMFX_Anim_Manual::OnFrame() {
    Write("_BldPosX", AnimPosX);
    Write("_BldPosY", AnimPosY);
    Write("_BldRot", AnimRotation);
    Write("_BldScl", AnimScale);
    Write("_BldSha", AnimSharpen);
    Write("_BldBrt", AnimBrighten);
    Write("_FlowTm", AnimFlowtime);
    Write("_MaskOp", AnimTransparency);
}
