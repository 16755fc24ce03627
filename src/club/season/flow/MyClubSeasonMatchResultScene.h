#pragma once
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Ref.h"

class MatchResultSceneUI;

// The pages after a game of the season. While they are read, the season is already at its next round.
class MyClubSeasonMatchResultScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override;
    void Refresh() override;
    bool Back() override;

    void NextPage();
    bool isEndPage() const;
    void OnNextMatch();  // after the last page

private:
    Ref<MatchResultSceneUI> subSceneUI;
};
