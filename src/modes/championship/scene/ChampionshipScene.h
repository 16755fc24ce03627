#pragma once
#include "cards/RosterType.h"
#include "modes/championship/scene/ChampionshipSceneUI.h"
#include "runtime/object/Shared.h"
#include "ui/scenes/ModeScene.h"

class Roster;

// The championships: the official ones and the custom ones have a lobby and a room each.
class ChampionshipScene : public ModeScene<ChampionshipScene, ChampionshipSubScene, ChampionshipSceneUI> {
public:
    // For answers, which come wherever the player is: the sub-scene that he sees, when it is one of these.
    static std::shared_ptr<ChampionshipSubScene> At(std::initializer_list<SubScene> types);
    static bool isAt(SubScene type) { return bool(At({type})); }
    // Only while he is in the championships.
    static void GoTo(SubScene type, bool force = true);

    using ModeScene::ChangeSubScene;
    void ChangeSubScene(int subSceneType) override { LoadSubScene(SubScene(subSceneType)); }
    void LoadSubScene(SubScene type);  // a lobby gives way to the room that he has joined, and the other way round

    // His own lineup
    static void OnLineupPopup();
    static void OnSwapPlayer(const Shared<Roster>& roster, int srcTID, RosterType srcRoster, int dstTID,
                             RosterType dstRoster);
    static void OnSwapPosition(const Shared<Roster>& roster, int srcTID, RosterType srcRoster, int dstTID,
                               RosterType dstRoster);
    static void OnReloadRoster(int teamTID, const Shared<Roster>& teamRoster);

protected:
    void OnStarted() override;
    void ShowTabs(SubScene current) override { sceneUI->ShowTabs(current); }

private:
    FIELDS(Component)
};
