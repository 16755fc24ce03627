#pragma once
#include "runtime/base/Enum.h"
#include "texts/SeasonFinale.h"
#include "ui/UIBase.h"

class SeasonSeriesResultGoldenGlovesUI;
class SeasonSeriesResultMVPUI;
class SeasonSeriesResultPlayerRankUI;
class SeasonSeriesResultPRRankUI;
class SeasonSeriesResultPSRankUI;

// All about one of the things that a stage's summary names. It fills the screen, and has the top bar while it is open.
class SeasonSeriesResultBoxUI : public UIBase {
public:
    static constexpr int title = Texts::seasonResults;

    NESTED_ENUM(PageUI, PitcherRank, BatterRank, GoldenGloves, SeiresMVP, PennantRaceRank, PostSeasonRank, Max)
    struct SetInfo {
        bool isPostSeason = false;
        PageUI curPage = PageUI::Max;
    };
    static void Open(SetInfo setInfo);

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void RefreshPage(SetInfo setInfo);
    void ClosePopup();

    Ref<SeasonSeriesResultPlayerRankUI> pitcherRankUI, batterRankUI;
    Ref<SeasonSeriesResultGoldenGlovesUI> goldenGlovesUI;
    Ref<SeasonSeriesResultMVPUI> seiresMVPUI;
    Ref<SeasonSeriesResultPRRankUI> pennantRankUI;
    Ref<SeasonSeriesResultPSRankUI> postSeasonRankUI;

    FIELDS(UIBase, pitcherRankUI, batterRankUI, goldenGlovesUI, seiresMVPUI, pennantRankUI, postSeasonRankUI)
    METHODS(ClosePopup)
};
