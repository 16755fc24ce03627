/*
 * Keeps the picture's placement and look as plain fields, so that an animation can move them and
 * OnFrame can hand them to the material.
 */
#pragma once
#include "ui/widgets/effects/ShaderEffect.h"

// A picture that moves over a graphic.
class GMFX_Anim_Manual : public ShaderEffect {
public:
    float AnimPosX = 0, AnimPosY = 0, AnimRotation = 0, AnimScale = 1;
    float AnimSharpen = 1, AnimBrighten = 1, AnimFlowtime = 0, AnimTransparency = 1;

protected:
    void OnFrame() override;

    FIELDS(ShaderEffect, AnimPosX, AnimPosY, AnimRotation, AnimScale, AnimSharpen, AnimBrighten, AnimFlowtime,
           AnimTransparency)
};
