#pragma once
#include <map>

#include "cards/PlayerBaseList.h"
#include "lobby/shop/packs/ShowPlayer.h"
#include "lobby/shop/packs/ShowProps.h"
#include "runtime/base/Color.h"
#include "runtime/object/Component.h"

class MeshRenderer;
class ReflectionProbe;
class RenderTexture;

namespace Shop {
class ShowCamera;

ENUM(DirectionType, Directing_1, Directing_2, Directing_3, Directing_4, Directing_5, Max)

// The stage on which players are presented: a patch of clay under the lights, in his club's colours.
// Cameras and props stay from one show to the next, the players leave with theirs.
class Director : public Component {
public:
    static bool IsDirectingCard(const PlayerBase& card);

    void Prepare(PlayerList stars);  // a little in each frame
    bool isPrepared() const { return isReady; }
    void RemovePlayers();
    size_t loadPlayerCount() const { return players.size(); }

    void SetDirectingCard(int cardTID);
    void Directing(DirectionType dirType) { Show(+dirType + 1); }
    void Show(int shot);  // as the table numbers them
    void EndDirecting();  // the stage is dark and empty, the world's light as it was

    Row<LotteryEffectListData> currentData;
    // To be set before `Prepare`:
    Shared<RenderTexture> picture;  // what the cameras fill in place of the window
    int clubTID = 0;                // whose shirt and colours are shown; 0 for each man's own
    bool isFielding = false;        // a batter has his cap and glove, and no bat

protected:
    void OnCreated() override;
    void OnFrame() override;
    void OnHidden() override { EndDirecting(); }

private:
    Routine Load(PlayerList stars);
    void InstantiateCamera(const LotteryEffectCameraData& row);
    void InstantiateEquip(LotteryEffectEquip equipType);
    int ClubOf(const PlayerBase& card) const;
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
    bool isReady = false;

    FIELDS(Component, go_Set, go_CameraRoot, go_PlayerRoot, backdrop, floor, mark, reflection, ambient)
};
}  // namespace Shop
