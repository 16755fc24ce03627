#pragma once
#include "account/UserPlayPattern.h"
#include "ui/UIBase.h"

class Text;
class UISprite;

// The nine parts of the strike zone, each with how often a ball from there was no out.
class UserInfoPlayPatternHotColdZoneUI : public UIBase {
public:
    void Apply(const UserPlayPattern::Ratios& ratios);

private:
    std::vector<Ref<UISprite>> imgHotCold;
    std::vector<Ref<Text>> txtHotColdRatio;

    FIELDS(UIBase, imgHotCold, txtHotColdRatio)
};
