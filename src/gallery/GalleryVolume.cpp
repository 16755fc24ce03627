/*
 * Keeps a slider, its number and its switch in step; on start both handlers run once with the
 * current values, so the row looks right before anybody touches it.
 */
#include "gallery/GalleryVolume.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Theme.h"

COMPONENT(GalleryVolume)

void GalleryVolume::OnStarted() {
    OnSlide(slider->Value());
    OnSwitch(toggle->isOn());
}

// Shown as a rounded percentage: 0.356 becomes 36.
void GalleryVolume::OnSlide(float value) { number->SetText(std::to_string(std::lround(value * 100))); }

void GalleryVolume::OnSwitch(bool on) {
    slider->SetInteractable(on);
    number->SetColor(*Theme::FindColor(on ? "chalk" : "mist"));
    label->SetColor(*Theme::FindColor(on ? "chalk" : "mist"));
    sign->SetColor(*Theme::FindColor(on ? "chalk" : "faint"));
}
