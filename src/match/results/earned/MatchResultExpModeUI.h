#pragma once
#include "match/results/earned/MatchResultExpPageUI.h"

class IMatchResultPageUI;

// What a match has earned, where its mode pays more than experience.
class MatchResultExpModeUI : public UIBase {
public:
    static constexpr int RESC_TID = 9008;

    static bool HasModePage(const Match::DataManager& match) { return ModePageOf(match) != 0; }
    void Apply(const Match::DataManager& match);

    Ref<MatchResultExpPageUI> ui_ExpPage;
    Action<> onOpenPlayerExpBox, onOpenVersusDetailBox;

private:
    static int ModePageOf(const Match::DataManager& match);  // its template

    Ref<SceneObject> go_ModePage;
    Ref<IMatchResultPageUI> modePageUI;

    FIELDS(UIBase, ui_ExpPage, go_ModePage)
};
