#pragma once
#include "modes/quickmatch/scene/QuickMatchSetUpScene.h"
#include "runtime/object/Ref.h"

class QuickMatchRoomSceneUI;

// The player brings a team and waits for somebody to play. With two in the room the match server has the last word:
// what he changes goes there and comes back. Once both are ready, their match begins.
class QuickMatchRoomScene : public QuickMatchSetUpScene {
public:
    using QuickMatchSetUpScene::QuickMatchSetUpScene;
    void OnMade() override;
    void Enter() override;
    void Exit() override;
    bool Back() override { return !MayLeave(); }

    // The service has told it:
    void SendMyLineup();
    void OnReady();
    virtual void OnLostRoom();  // the other one has left, or time ran out
    void LeaveRoom();

protected:
    virtual bool KeepsTeams() const { return false; }  // those of the match before
    void OnClickGameSetting() override;
    void Redraw() override;
    void SendSettings();

    Ref<QuickMatchRoomSceneUI> subSceneUI;

private:
    static void EmptyRoom();
    void OpenRoom();
    bool MayChange(const QuickMatch::Team& side) override;
    void OnSelectedTeam(FieldType field, int quickTeamTID) override;
    bool MayLeave() override;
    void OnChanged(const QuickMatch::Team& side) override;
    void OnDressed(int uniformTID) override;
    void OnClickSendAway();
    void OnClickReady();
    void StartMatch();

    bool hasSaidReady = false;
};
