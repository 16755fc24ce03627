/*
 * Keeps the light's placement, strength and two colours as plain fields, which an animation can
 * move and OnFrame copies to the material through Write.
 */
#pragma once
#include "ui/widgets/effects/ShaderEffect.h"

// A light that lies over a graphic.
class GUFX_Comp_Manual : public ShaderEffect {
public:
    float SubtexPosX = 0, SubtexPosY = 0, SubtexScaleX = 1, SubtexScaleY = 1, SubtexRot = 0, TimeShift = 0;
    float SubtexSharpen = 1, SubtexBright = 1;
    Color ColorMask, ColorTail;

protected:
    void OnFrame() override;

    FIELDS(ShaderEffect, SubtexPosX, SubtexPosY, SubtexScaleX, SubtexScaleY, SubtexRot, TimeShift, SubtexSharpen,
           SubtexBright, ColorMask, ColorTail)
};
