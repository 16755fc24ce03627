#include "foundation/timers/CustomTimer.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/MeshRenderer.h"

// Shows the pictures of a tall texture one after the other: it waits, then scrolls to the next.
class ScrollUVAnimator : public Component {
public:
    int verticalCount = 1;  // pictures, one above the other
    float waitTime = 1, scrollTime = 1;

protected:
    void OnStarted() override {
        render = object().Get<MeshRenderer>();
        timer.SetActive(true);
    }
    void OnFrame() override {
        timer.AddDeltaTime();
        if (ProcessToggleState() && isScrolling && render && !render->Materials().empty())
            render->Materials()[0]->SetTextureOffset("_MainTex", {1, 1 - Place()});
    }

private:
    // False in the frame that ends a scroll.
    bool ProcessToggleState() {
        if (timer.time <= (isScrolling ? scrollTime : waitTime)) return true;
        timer.SetActive(true);
        isScrolling = !isScrolling;
        if (isScrolling) currIndex = currIndex + 1 < verticalCount ? currIndex + 1 : 0;
        return isScrolling;
    }
    float Place() const {
        return (float(currIndex) + std::clamp(timer.time / scrollTime, 0.0f, 1.0f)) / float(verticalCount);
    }

    CustomTimer timer;
    Ref<MeshRenderer> render;
    bool isScrolling = false;
    int currIndex = 0;  // the picture it scrolls to

    FIELDS(Component, verticalCount, waitTime, scrollTime)
};

COMPONENT(ScrollUVAnimator)
