#pragma once
#include <map>

#include "lobby/shop/packs/ShowPlayer.h"
#include "lobby/shop/packs/ShowProps.h"
#include "runtime/base/Color.h"
#include "runtime/object/Component.h"

class MeshRenderer;
class ReflectionProbe;

namespace Shop {
class ShowCamera;

ENUM(DirectionType, Directing_1, Directing_2, Directing_3, Directing_4, Directing_5, Max)

// The stage on which a pack presents its good players: a patch of clay under the lights, in his club's colours.
// Cameras and props stay from one show to the next, the players leave with theirs.
class Director : public Component {
public:
    static bool IsDirectingCard(const PlayerBase& card);

    void InstantiateCamera(int idx, const Ref<SceneObject>& rig);
    void InstantiateEquip(LotteryEffectEquip equipType);
    void InstantiatePlayer(const Shared<PlayerBase>& card);  // one for each design
    void RemovePlayers();
    size_t loadPlayerCount() const { return players.size(); }

    void SetDirectingCard(int cardTID);
    void Directing(DirectionType dirType);
    void EndDirecting();  // the stage is dark and empty, the world's light as it was

    Row<LotteryEffectListData> currentData;

protected:
    void OnCreated() override;
    void OnFrame() override;
    void OnHidden() override { EndDirecting(); }

private:
    void DressStage(const Player& player);
    void HandOver(LotteryEffectEquip equipType);
    void CutTo(const LotteryEffectListData& shot);

    Ref<SceneObject> go_Set, go_CameraRoot, go_PlayerRoot;
    Ref<MeshRenderer> backdrop, floor, mark;
    Ref<ReflectionProbe> reflection;
    Color ambient;

    std::map<int, Player> players;  // by design
    std::map<int, Ref<ShowCamera>> cameras;
    std::map<LotteryEffectEquip, Prop> equipParts;
    Ref<SceneObject> AddParts;  // what he holds now
    Player* currentPlayer = nullptr;
    Ref<ShowCamera> currentCamera;
    std::optional<Color> worldAmbient;

    FIELDS(Component, go_Set, go_CameraRoot, go_PlayerRoot, backdrop, floor, mark, reflection, ambient)
};
}  // namespace Shop
