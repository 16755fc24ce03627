#pragma once
#include "club/ladder/lobby/LadderSearch.h"
#include "club/scene/MyClubSubScene.h"
#include "facts/ladder/Ladders.h"
#include "runtime/object/Ref.h"

class MyClubVersusLobbySceneUI;

// A ladder's lobby. Ready leads to the next placement match, on with an open one, or into the search for an opponent.
class MyClubVersusLobbyScene : public MyClubSubScene {
public:
    MyClubVersusLobbyScene(MyClubScene& scene, Type sceneType)
        : MyClubSubScene(scene, sceneType), ladderType(LadderOf(sceneType)) {}

    static MyClub::LadderType LadderOf(Type lobby);
    static void AskForLobby(MyClub::LadderType type);  // ENTER_SCENE_VERSUS_LOBBY tells when all of it has come

    void OnMade() override;
    void Enter() override;
    void Execute() override;
    void Exit() override;
    bool Back() override;
    void Refresh() override;

    const MyClub::LadderType ladderType;
    MyClub::LadderSearch search;

private:
    MyClub::LadderInfo& ladderInfo() const;
    bool IsPlacementMatch() const;
    void Apply();
    void RefuseInvitation() const;
    void EnterGoals();
    void RefreshNewSeason();
    void OnSeasonSeen();
    void OnSeasonOver();

    void OnClickRank();
    void OnClickGrade();
    void OnClickRecord();
    void OnClickReady(const std::vector<uint8_t>& kindInningTIDs);
    void Search(const std::vector<uint8_t>& kindInningTIDs);
    void AskForOpponent();
    void JoinHighlight(bool isRetry);
    void OnCancelSearch();

    Ref<MyClubVersusLobbySceneUI> subSceneUI;
    MyClub::LadderUserRank best;  // until the player's neighbours are there, too
};
