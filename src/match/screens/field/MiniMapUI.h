#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/ui/Tween.h"

class Image;
class Text;

// The runners from above, each with his speed, and where the pitch was that set them going.
class MiniMapUI : public StatePanel {
public:
    void OnEnter(State state) override;
    void OnUpdate(State state) override { Refresh(); }

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void LeaveRoomForButtons();
    void Refresh();
    void ApplyHitPoint();
    void OnFinishHideMiniMap() { SetActive(false); }

    Ref<LayoutRect> widget_Minimap;  // home plate and the three bases lie on its four sides
    std::vector<Ref<LayoutRect>> item_MinimapItem;
    std::vector<Ref<Text>> txt_speedStat;
    Ref<Image> img_strikeZone, img_hitPoint;
    bool isPitcherUse = false;  // the zone is seen from the mound
    Tween anim_HideMinimap;

    FIELDS(StatePanel, widget_Minimap, item_MinimapItem, txt_speedStat, img_strikeZone, img_hitPoint, isPitcherUse)
};
