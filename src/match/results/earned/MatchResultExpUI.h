#pragma once
#include "match/results/earned/MatchResultExpPageUI.h"

// What a match has earned, where that is experience alone.
class MatchResultExpUI : public UIBase {
public:
    static constexpr int RESC_TID = 9007;

    void Apply(const Match::DataManager& match) const { ui_ExpPage->Apply(match); }

    Ref<MatchResultExpPageUI> ui_ExpPage;

    FIELDS(UIBase, ui_ExpPage)
};
