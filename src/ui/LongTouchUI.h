#pragma once
#include "ui/UIBase.h"

class Image;

// A ring beside the element under the finger that fills while it is held, until the long touch counts.
class LongTouchUI : public UIBase {
public:
    // The ring comes after delayTime and is full aniTime later. It stands right of the element, or, with a revision, on
    // the side where the screen has more room.
    static void Active(const LayoutRect& touchedItem, float aniTime, float delayTime, bool isPositionRevision);
    static void Inactive();
    static bool isPlay();

    void Init() override;

protected:
    void OnLateFrame() override;

private:
    static Ref<LongTouchUI> instance();
    void Action();
    void Stop();
    void Refresh(const Box& touchedItem, bool isPositionRevision);

    Ref<LayoutRect> rt_Parent;
    Ref<Image> image_Fill;
    bool mPlay = false, mUpdate = false;
    float mFillAcount = 0, mAniTime = 0;

    FIELDS(UIBase, rt_Parent, image_Fill)
};
