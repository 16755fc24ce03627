#pragma once

#include <string>

#include "facts/ladder/LadderType.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIManager.h"

class MatchStartTeamUI;
class Text;
struct Sprite;
namespace Match {
class DataManager;
}

// Who meets whom, shown before the match is loaded. A mode fills the settings from GetSetInfo and calls Apply; the card
// then counts down by itself.
class MatchStartUI : public UIBase {
public:
    NESTED_ENUM(MatchType, NormalMatch, PlacementMatch, QuickMatch)

    struct SetInfo {
        void Reset();  // the kind of match and the middle lines stay

        Shared<Sprite> awayEmblem, homeEmblem;
        std::string topDataTitle, botDataTitle;
        std::string awayTopData, awayMiddleData, awayBotData;  // a quick match shows the middle line alone
        std::string homeTopData, homeMiddleData, homeBotData;
        MatchType matchType = MatchType::NormalMatch;
        MyClub::LadderType ladderType = MyClub::LadderType::Action;  // of a placement match
        Action<> onMatchStart;
    };

    static Ref<MatchStartUI> Load(UIManager& uiMgr, int index, const Ref<SceneObject>& parent);
    static Ref<MatchStartUI> Load(const Ref<SceneObject>& parent);

    void Init() override { setInfo.Reset(); }
    SetInfo& GetSetInfo();  // emptied
    void Apply(const Match::DataManager& dataMgr, const SetInfo& settings);
    void Apply(const Match::DataManager& dataMgr, Action<> onMatchStart);  // with how good pitchers and batters are

protected:
    void OnShown() override;

private:
    void ApplyPlacement(MyClub::LadderType ladder);
    void OnMatchStart();
    void OnPlayEffSound();

    Ref<MatchStartTeamUI> ui_AwayTeam, ui_HomeTeam;
    Ref<Text> text_Stadium, text_TopDataTitle, text_BotDataTitle;
    Ref<SceneObject> go_NormalMatchInfo, go_QuickMatchInfo, go_PlacementMatchInfo;
    Ref<Text> text_PlacementRound, text_PlacementRec;
    SetInfo setInfo;

    FIELDS(UIBase, ui_AwayTeam, ui_HomeTeam, text_Stadium, text_TopDataTitle, text_BotDataTitle, go_NormalMatchInfo,
           go_QuickMatchInfo, go_PlacementMatchInfo, text_PlacementRound, text_PlacementRec)
    METHODS(OnMatchStart, OnPlayEffSound)
};
