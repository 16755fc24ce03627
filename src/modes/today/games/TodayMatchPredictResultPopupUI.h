#pragma once
#include <array>
#include <deque>

#include "facts/today/TodayMatchPredictResult.h"
#include "ui/UIBase.h"

class ColorSetter;
class Image;
class Text;
class UnitItemUI;
class UnitPoolUI;

// How the player's calls of a day came out. After a while away there may be several days, one after another.
class TodayMatchPredictResultPopupUI : public UIBase {
public:
    static void Open(Today::TodayMatchPredictResult result);

    void Clear() override { results.clear(); }
    void OnBackKey() override;

private:
    void Apply();
    void OnClickClose() { Shuts(); }

    Ref<UnitPoolUI> rows;
    Ref<ColorSetter> colorSetter;
    Ref<Text> label_PredictHitResult, label_PredictCount;
    Ref<UnitItemUI> itemUnit_Reward;
    Ref<SceneObject> label_failedText;
    std::deque<Today::TodayMatchPredictResult> results;  // the first one is shown

    FIELDS(UIBase, rows, colorSetter, label_PredictHitResult, label_PredictCount, itemUnit_Reward, label_failedText)
    METHODS(OnClickClose)
};

class TodayMatchPredictResultItemUI : public UIBase {
public:
    class TeamInfo : public UIBase {
    public:
        void Apply(int teamTID, int score, int otherScore, bool isPlayed);

    private:
        Ref<Text> label_Team, label_Score;
        Ref<Image> sprite_TeamEmblem, sprite_MatchResult;

        FIELDS(UIBase, label_Team, label_Score, sprite_TeamEmblem, sprite_MatchResult)
    };

    void Apply(const Today::TodayMatchPredictResult::Data& game);

private:
    Ref<TeamInfo> away, home;
    Ref<SceneObject> sprite_PredictResult_S, sprite_PredictResult_F, label_NonPredict, goMatchCancelGroup;
    Ref<SceneObject> calledAway, calledHome;

    FIELDS(UIBase, away, home, sprite_PredictResult_S, sprite_PredictResult_F, label_NonPredict, goMatchCancelGroup,
           calledAway, calledHome)
};
