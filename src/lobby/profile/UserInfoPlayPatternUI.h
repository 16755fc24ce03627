#pragma once
#include "ui/controls/PageTrigger.h"

class Dropdown;
class Text;
class UserInfoPlayPatternHotColdZoneUI;
namespace User {
struct Record;
}

// The habits of an account at bat and on the mound: where its balls go, and where it is hot or cold.
class UserInfoPlayPatternUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Clear() override { isValid = false; }
    void Apply() override;

private:
    void ApplyDropdown();
    void ApplyDirectionHitBall(const User::Record& record);
    void ApplyHotColdRatio(const User::Record& record);
    void SelectMode(bool club);
    void SelectPlayer(bool pitcher);
    void OnSelectQuickMatch(bool isOn);
    void OnSelectMyClub(bool isOn);
    void OnSelectSubMode(int opponent);
    void OnSelectBatter(bool isOn);
    void OnSelectPitcher(bool isOn);

    Ref<Dropdown> dd_SubMode;
    Ref<SceneObject> goBoardGroup;
    Ref<Text> text_Empty, txtLeft, txtRight;
    std::vector<Ref<Text>> txtDirectionHitBall;
    Ref<UserInfoPlayPatternHotColdZoneUI> hotColdZone_Total, hotColdZone_Left, hotColdZone_Right;
    bool isClub = false, isPitcher = false;
    bool isValid = false;  // it was asked for
    int selectSubMode = 0;  // against the computer, anybody, a friend

    FIELDS(PageUnit, dd_SubMode, goBoardGroup, text_Empty, txtLeft, txtRight, txtDirectionHitBall, hotColdZone_Total,
           hotColdZone_Left, hotColdZone_Right, isClub, isValid)
    METHODS(OnSelectQuickMatch, OnSelectMyClub, OnSelectSubMode, OnSelectBatter, OnSelectPitcher)
};
