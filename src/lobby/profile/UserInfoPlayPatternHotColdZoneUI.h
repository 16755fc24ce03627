#pragma once
#include <array>
#include <optional>

#include "lobby/account/UserPlayPattern.h"
#include "ui/UIBase.h"

class Text;
class UISprite;

// The nine parts of the strike zone, each with how often a ball from there was no out.
class UserInfoPlayPatternHotColdZoneUI : public UIBase {
public:
    using Ratios = std::array<float, 9>;

    // Against one hand, or both. Below 0 no ball came from there.
    static Ratios GetHotColdRatio(const UserPlayPattern& pattern, bool isPitcher, std::optional<bool> isLeft = {});

    void Apply(const Ratios& ratios);

private:
    std::vector<Ref<UISprite>> imgHotCold;
    std::vector<Ref<Text>> txtHotColdRatio;

    FIELDS(UIBase, imgHotCold, txtHotColdRatio)
};
