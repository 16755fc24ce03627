/*
 * Declares a list row that keeps a copy of its player's data and hands it to the list's owner on a
 * click.
 */
#pragma once
#include "match/rules/change/ChangeManager.h"
#include "match/screens/change/ChangeCache.h"
#include "ui/UIBase.h"

class Text;
class UnitPlayerUI;

// A player in a list of the substitution screen.
class GamePlayerChangeItem : public UIBase {
public:
    // Assigned by the list at each fill, since rows are reused for other players.
    Action<const Match::PlayerChangeData&> onSelectPlayer;

    void Apply(const Match::PlayerChangeData& data, std::string_view place);
    void ApplySelectState(const Match::ChangeCache& cache, bool dimsOthers);

private:
    void OnClick() { onSelectPlayer(changeData); }

    Ref<UnitPlayerUI> unit_Player;
    Ref<Text> txt_Place, txt_Detail;
    Ref<SceneObject> go_SrcSelect, go_DstSelect, go_Block;
    // A copy, so a click does not depend on the list it came from.
    Match::PlayerChangeData changeData;

    FIELDS(UIBase, unit_Player, txt_Place, txt_Detail, go_SrcSelect, go_DstSelect, go_Block)
    METHODS(OnClick)
};
