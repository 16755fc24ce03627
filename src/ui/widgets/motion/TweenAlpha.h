#pragma once
#include "ui/UIBase.h"

// Lets the graphic of its object breathe: paler, stronger, paler.
class TweenAlpha : public UIBase {
protected:
    void OnFrame() override;

private:
    float alpha = 0.3f, minAlpha = 0.3f, maxAlpha = 1;
    float tweenMulti = 0.5f;  // a second

    FIELDS(UIBase, alpha, minAlpha, maxAlpha, tweenMulti)
};
