/*
 * Declares the comparison view, whose refresh sets the stat kind and the two players that its
 * later press and release handlers depend on.
 */
#pragma once
#include "match/screens/change/ChangeCache.h"
#include "ui/UIBase.h"
#include "ui/UIUtil.h"

class PlayerTendencyToolTipUI;
class Text;
class UISprite;
class UnitCardUI;

// Who goes out and who comes in, card beside card and rating by rating.
class GamePlayerChangeCompareUI : public UIBase {
public:
    void Refresh(const Match::ChangeCache& cache);

private:
    // The values serve as indexes into both stat group lists, so those must hold three groups in
    // this order.
    enum Kind : size_t { Batter, Pitcher, Fielder };
    void ApplyPositionStatName(const Match::ChangeCache& cache) const;
    void ShowTendency(const Match::Player* player);
    void OnPressedSrc() { ShowTendency(srcPlayer); }
    void OnPressedDst() { ShowTendency(dstPlayer); }
    void OnReleasedPlayer();
    void OnPressedDetail() { UIUtil::SetActive(go_DetailStatGroups[kind], true); }
    // Uses the current kind; a refresh during the press has already closed the details.
    void OnReleasedDetail() { UIUtil::SetActive(go_DetailStatGroups[kind], false); }

    Ref<UnitCardUI> ui_SrcCard, ui_DstCard;
    std::vector<Ref<SceneObject>> go_StatGroups, go_DetailStatGroups;  // by kind
    Ref<Text> text_DefencePositionStatName;
    Ref<SceneObject> go_Detail;
    Ref<UISprite> sprite_Light;
    Ref<PlayerTendencyToolTipUI> tendencyTooltip;
    // Not owned. They are replaced on each refresh, null for an empty side, and must stay valid
    // until then.
    const Match::Player *srcPlayer = nullptr, *dstPlayer = nullptr;
    Kind kind = Batter;

    FIELDS(UIBase, ui_SrcCard, ui_DstCard, go_StatGroups, go_DetailStatGroups, text_DefencePositionStatName, go_Detail,
           sprite_Light, tendencyTooltip)
    METHODS(OnPressedSrc, OnPressedDst, OnReleasedPlayer, OnPressedDetail, OnReleasedDetail)
};
