#pragma once
#include "lobby/shop/packs/NormalCardFX.h"

class Image;
class Text;

// Before the cards are dealt it lets guess who the first one is: his club, his position, his hand.
class GoodCardFX : public NormalCardFX {
protected:
    void Refresh() override;

private:
    void ApplyPlayerInfo(const PlayerBase& card);

    Ref<Image> image_Emblem;
    Ref<Text> text_PlayerInfo;
    Ref<SceneObject> go_PitcherGroup, go_BatterGroup;

    FIELDS(NormalCardFX, image_Emblem, text_PlayerInfo, go_PitcherGroup, go_BatterGroup)
};
