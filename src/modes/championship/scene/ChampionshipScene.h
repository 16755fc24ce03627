#pragma once
#include "cards/RosterType.h"
#include "foundation/scenes/AppScene.h"
#include "modes/championship/scene/ChampionshipSceneUI.h"
#include "runtime/object/Component.h"
#include "runtime/object/Shared.h"

class Roster;

// The championships. Everything that the player sees there is one of its sub-scenes; the official ones and the custom
// ones have a lobby and a room each.
class ChampionshipScene : public Component, public IScene {
public:
    using SubScene = ChampionshipSubScene::Type;

    // For answers, which come wherever the player is: the sub-scene that he sees, when it is a T.
    template <class T = ChampionshipSubScene>
    static std::shared_ptr<T> Current() {
        auto scene = AppScene::scene<ChampionshipScene>();
        return scene ? std::dynamic_pointer_cast<T>(scene->sceneMgr.currentObject()) : nullptr;
    }
    static std::shared_ptr<ChampionshipSubScene> At(std::initializer_list<SubScene> types);  // when it is one of these
    static bool isAt(SubScene type) { return bool(At({type})); }
    // Only while he is in the championships.
    static void GoTo(SubScene type, bool force = true);

    bool OnBack() override;
    void ChangeSubScene(int subSceneType) override { LoadSubScene(SubScene(subSceneType)); }
    void LoadSubScene(SubScene type);  // a lobby gives way to the room that he has joined, and the other way round
    void ChangeSubScene(SubScene type, bool force = false);
    SubScene currentType() const { return sceneMgr.currentScene(); }

    // His own lineup
    static void OnLineupPopup();
    static void OnSwapPlayer(const Shared<Roster>& roster, int srcTID, RosterType srcRoster, int dstTID,
                             RosterType dstRoster);
    static void OnSwapPosition(const Shared<Roster>& roster, int srcTID, RosterType srcRoster, int dstTID,
                               RosterType dstRoster);
    static void OnReloadRoster(int teamTID, const Shared<Roster>& teamRoster);

    Ref<ChampionshipSceneUI> sceneUI;

protected:
    void OnStarted() override;
    void OnFrame() override { sceneMgr.Update(); }
    void OnRemoved() override;

private:
    TSceneManager<SubScene> sceneMgr;

    FIELDS(Component)
};
