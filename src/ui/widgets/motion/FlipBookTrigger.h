#pragma once
#include "ui/UIBase.h"

class FlipBookPage;

// Shows the FlipBookPages below it in one place, one after another.
class FlipBookTrigger : public UIBase {
public:
    void InitPages();        // finds them, once
    void Reset();            // finds them again, and starts with the first
    void FixPage(int page);  // only that one, and still
    void TurnOffCurrPage();  // the next one's turn
    int maxPage() const { return isCollected ? int(flipBookPages.size()) : -1; }

    bool IsPlaying() const { return isPlaying; }
    void SetPlaying(bool value) { isPlaying = value; }
    float FadeSpeed() const { return fadeSpeed; }

    bool isChangeOnce = false;  // a book that plays once is through; off again, it goes on
    Action<> onFlipEnd;         // it begins again

protected:
    void OnFrame() override;

private:
    void TurnOn(int page);
    void TurnPage();

    float fadeSpeed = 3;         // a second, of the way between unseen and seen
    float intervalTime = 2.75f;  // seconds that a page stays
    bool isPlaying = true, isOnce = false;
    bool isCollected = false;
    float currTime = 0;
    int currPageIdx = 0;
    std::vector<Ref<FlipBookPage>> flipBookPages;
    Ref<FlipBookPage> currPage;

    FIELDS(UIBase, fadeSpeed, intervalTime, isPlaying, isOnce)
};
