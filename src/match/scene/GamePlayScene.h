#pragma once
#include "facts/match/GameMode.h"
#include "match/scene/GamePlaySceneProtocol.h"
#include "runtime/object/Action.h"
#include "runtime/object/Component.h"
#include "ui/app/AppScene.h"

// Where every match that is seen is played: it loads the match that GameData names, gives it its steps and frames, and
// leads back to the mode that it came from.
class GamePlayScene : public Component, public IScene {
public:
    // Each mode tells in its own file where its matches lead, ended or left. Without one they lead to the lobby.
    using WayBack = void (*)(Match::GameSubMode subMode, bool isEnded);
    static bool AddWayBack(Match::GameMode mode, WayBack wayBack);

    bool OnBack() override;
    bool MayClose() override;
    bool HasScoreOnTop() override;
    std::string CostOfLeaving();          // what he loses who leaves the game now, as he is asked
    void ChangeTutorial(bool isBatting);  // the user takes that side of the practice

    Action<> onQuitExecute;  // for a practice that was laid over the login, which takes over again

protected:
    void OnStarted() override;
    void OnStep() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnRemoved() override;

private:
    template <class Work>
    void Guarded(Work work);
    void Initialize();
    void ApplyContentsEvent();
    void OnTurnAway(bool isHidden);
    void OnGameExit();
    bool IsFreeToLeave() const;
    void Quit();
    void OnQuitGamePlayScene(bool isEnded);

    GamePlaySceneProtocol sceneProtocol;
    bool isLoading = false, isBroken = false;
    int focusListener = 0, hiddenListener = 0;

    FIELDS(Component)
};
