#pragma once
#include <span>

#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class MyClubSeasonMatchStartAllstarUI;
class MyClubSeasonMatchStartGameUI;
class MyClubSeasonMatchStartMenuUI;
class MyClubSeasonMatchStartResultUI;
class MyClubSeasonMatchStartSummaryUI;
class SeasonDerbyUI;
class SeasonLevelUI;
class SeasonPlayButtonUI;
class TeamDeckSlotMarkUI;
class Text;

// The page before a game of the season, or after its last.
class MyClubSeasonMatchMainSceneUI : public UIBase {
public:
    // The decks of one side.
    class TeamDeckUI : public Record {
    public:
        void Apply(bool isUserTeam, std::span<const int> deckTIDs) const;

        Ref<SceneObject> text_State, button_Detail;
        std::vector<Ref<TeamDeckSlotMarkUI>> slots;

        FIELDS(Record, text_State, button_Detail, slots)
    };

    void Init() override;
    void Apply();

    Action<> onStepUp, onDerbyOver;
    Action<> onMatchStart, onResultNext, onReset, onOpenShop, onMoveLineup, onPlayMission;
    Action<MyClubSubScene::Type> onMoveSubScene;

private:
    void ApplyStage();
    void ApplyRound(int line);
    void ApplyTeamDecks();
    void OnClickShopOpen();
    void OnClickReset();
    void OnClickLineup();
    void OnClickPlayMission();
    void OnClickDetail();

    Ref<SeasonLevelUI> levelUI;
    Ref<Text> text_SeriesName, text_RoundNo;
    Ref<MyClubSeasonMatchStartGameUI> gameUI;
    Ref<MyClubSeasonMatchStartResultUI> pennantResultUI, postSeasonResultUI;
    Ref<SeasonDerbyUI> derbyUI;
    Ref<MyClubSeasonMatchStartAllstarUI> allStarUI;
    Ref<SeasonPlayButtonUI> playButton;
    Ref<SceneObject> button_PlayMission;
    Ref<MyClubSeasonMatchStartMenuUI> menuUI;
    Ref<MyClubSeasonMatchStartSummaryUI> uiSummary;
    TeamDeckUI awayTeamDeck, homeTeamDeck;

    FIELDS(UIBase, levelUI, text_SeriesName, text_RoundNo, gameUI, pennantResultUI, postSeasonResultUI, derbyUI,
           allStarUI, playButton, button_PlayMission, menuUI, uiSummary, awayTeamDeck, homeTeamDeck)
    METHODS(OnClickShopOpen, OnClickReset, OnClickLineup, OnClickPlayMission, OnClickDetail)
};
