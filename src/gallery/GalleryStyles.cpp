/*
 * Shows the colours of the current skin, the text styles and the small controls. OnStarted fills
 * them once, while WearSkin loads another skin into the shared ColorRegister and draws the
 * swatches again from it.
 */
#include "gallery/GalleryStyles.h"

#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Panel.h"
#include "texts/UIString.h"
#include "ui/controls/BarGraph.h"
#include "ui/controls/CountControllerUI.h"
#include "ui/controls/PageButtonUI.h"
#include "ui/controls/PageTrigger.h"
#include "ui/style/ColorRegister.h"
#include "ui/style/UILabel.h"

COMPONENT(GalleryStyles)

void GalleryStyles::OnStarted() {
    ShowColors();
    // Text options are numbered from 1, so styles[0] shows option 1.
    for (int i = 0; i < int(styles.size()); ++i) styles[size_t(i)]->SetTextOption(i + 1);
    counter->Apply(nullptr);
    bars[0]->SetValue(0, 20, 13, true);
    bars[1]->SetValue(0, 20, 8, true);
    bars[1]->SetColor(ColorSetter::State::Custom1);
    constexpr int names[] = {Texts::sound, Texts::graphics, Texts::optionsGame};
    for (int i = 0; i < 3; ++i)
        pageButtons[size_t(i)]->Apply(names[i], Bind(this, [this, i] { pages->ChangePage(i); }), i < 2);
    pages->ChangePage(0);
}

void GalleryStyles::ShowColors() {
    // The swatch must be the grid's first child: it is the template and is kept, while the copies
    // after it are removed. The loop relies on each destroyed child leaving the grid at once.
    SceneObject& grid = *swatch->parent();
    while (grid.childCount() > 1) DestroyObject(&grid.child(1));
    for (int i = 0; i < ColorRegister::colorSize(); ++i) {
        auto* color = ColorRegister::GetColorByIndex(i);
        SceneObject& shown = Stage::Clone(*swatch, &grid);
        shown.GetBelow<Panel>()->SetFill(color->color, color->color);
        shown.GetBelow<Text>()->SetText(ToText(color->ID));
        shown.SetActive(true);
    }
}

void GalleryStyles::WearSkin(int skinTID) {
    // Must come before ShowColors, which reads the register.
    ColorRegister::Initialize(skinTID);
    ShowColors();
}

void GalleryStyles::NoteClick() { note->SetText("Clicked"); }
void GalleryStyles::NoteHold() { note->SetText("Held"); }
