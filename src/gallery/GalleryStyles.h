#pragma once
#include "runtime/object/SceneObject.h"

class BarGraph;
class CountControllerUI;
class PageButtonUI;
class PageTrigger;
class Text;
class UILabel;

// The page of the gallery with the colours of the skin, the text styles and the small controls.
class GalleryStyles : public Component {
public:
    void WearSkin(int skinTID);
    void NoteClick();
    void NoteHold();

protected:
    void OnStarted() override;

private:
    void ShowColors();

    Ref<SceneObject> swatch;
    std::vector<Ref<UILabel>> styles;
    Ref<Text> note;
    Ref<CountControllerUI> counter;
    std::array<Ref<BarGraph>, 2> bars;
    Ref<PageTrigger> pages;
    std::array<Ref<PageButtonUI>, 3> pageButtons;

    FIELDS(Component, swatch, styles, note, counter, bars, pages, pageButtons)
    METHODS(WearSkin, NoteClick, NoteHold)
};
