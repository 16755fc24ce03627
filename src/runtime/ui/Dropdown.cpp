/*
 * Opens a list of options in a layer of its own and takes it down after a choice. Show builds the
 * layer under the topmost object with a rect, MakeList copies the template into it, and FillList
 * makes one item per option and tells the layer how high the list would like to be. A set `layer`
 * is what counts as open, so Show sets it before the list exists and Hide clears it first. A
 * touched item goes through Choose to Hide and then SetValue, which raises onChange; input that
 * reaches the layer itself only closes the list.
 */
#include "runtime/ui/Dropdown.h"

#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Theme.h"

COMPONENT(Dropdown)

// Lies over the whole screen while a list is open: a touch beside the list, the wheel or the back key closes it.
class DropdownLayer : public Component, public PointerTarget, public KeyTarget {
public:
    Ref<Dropdown> owner;
    float wantedHeight = 0;

    // Hangs the list on the control's place: below it, or above where there is more room.
    void Place() {
        LayoutRect& layer = *object().rect();
        SceneObject& list = *owner->list;
        float gap = owner->listGap;
        Vec2 corner = layer.LocalBox().min;
        Box control = owner->object().rect()->WorldBox();
        // Anchors at {0, 0} count from the layer's lower left corner, local places from its pivot;
        // taking the corner off turns one into the other.
        control = {layer.ToLocal(control.min) - corner, layer.ToLocal(control.max) - corner};
        LayoutRect& place = *list.parent()->rect();
        place.SetAnchors({0, 0}, {0, 0});
        place.SetOffsets(control.min, control.max);

        constexpr float edge = 8;
        // With a layer 600 high, a control from 100 to 140 and a gap of 6, 86 is left below and
        // 446 above, so a list that wants 300 opens up. If it fits below it opens down, even with
        // more room above.
        float below = control.min.y - gap - edge, above = layer.MeasuredSize().y - control.max.y - gap - edge;
        bool opensUp = below < wantedHeight && above > below;
        float side = opensUp ? 1.0f : 0.0f;
        LayoutRect& rect = *list.rect();
        // Opening up ties the list's lower edge to the control's upper edge, opening down does the
        // reverse, so the list grows away from the control.
        rect.SetAnchors({0, side}, {1, side});
        rect.SetPivot({0.5f, 1 - side});
        rect.SetPosition({0, opensUp ? gap : -gap});
        rect.SetSize({0, std::min(wantedHeight, opensUp ? above : below)});
    }

    bool OnPointerDown(const Pointer&) override { return Close(); }
    bool OnWheel(const Pointer&) override { return Close(); }
    bool OnKey(std::string_view key, bool, bool) override { return key == "Escape" && Close(); }

protected:
    void OnLateFrame() override { Place(); }  // the control may move: a popup that still opens

private:
    bool Close() {
        if (owner) owner->Hide();
        return true;
    }

    FIELDS(Component)
};
COMPONENT(DropdownLayer)

namespace {
constexpr int aboveAllPopups = 31000;

// The object that stands in a copy where `inside` stands in the original.
SceneObject& TwinOf(const SceneObject& inside, const SceneObject& original, SceneObject& copy) {
    // Climbs from `inside` to the original and repeats the same child indexes on the way down the
    // copy. `inside` must be the original or lie below it, and the children on that path must
    // still have the same order in both.
    if (&inside == &original) return copy;
    return TwinOf(*inside.parent(), original, copy).child(inside.SiblingIndex());
}

SceneObject& Root(SceneObject& object) {
    SceneObject* root = &object;
    while (root->parent() && root->parent()->rect()) root = root->parent();
    return *root;
}

void SetShown(const Ref<SceneObject>& mark, bool shown) {
    if (mark) mark->SetActive(shown);
}

void Apply(const Dropdown::Option& option, Text* text, Image* picture) {
    if (text) text->SetText(option.text);
    if (!picture) return;
    picture->SetSprite(option.picture);
    // Without a picture the whole object goes, so the sprite of an earlier option leaves no empty
    // image behind.
    picture->object().SetActive(bool(option.picture));
}
}  // namespace

void Dropdown::OnCreated() {
    if (listTemplate) listTemplate->object().SetActive(false);
    // Options that code has set before this point win over the texts of the template.
    if (options.empty()) SetOptions(texts);
    ShowValue();  // its options may have come before its caption
    ShowMarks();
}

void Dropdown::OnHidden() {
    // The layer hangs under the topmost object, not under this one, so it has to be closed here by
    // hand.
    Hide();
    Selectable::OnHidden();
}

void Dropdown::SetOptions(std::vector<Option> newOptions) {
    // The items of an open list stand for indexes into the old options, so the list closes before
    // these are replaced.
    Hide();
    options = std::move(newOptions);
    // With three new options a value of 4 becomes 2, and with none it is 0. This raises no
    // onChange.
    value = std::clamp(value, 0, std::max(int(options.size()) - 1, 0));
    ShowValue();
}

void Dropdown::SetOptions(const std::vector<std::string>& newTexts) {
    std::vector<Option> made;
    for (const std::string& text : newTexts) made.push_back({text, {}});
    SetOptions(std::move(made));
}

void Dropdown::SetValue(int newValue) {
    newValue = std::clamp(newValue, 0, std::max(int(options.size()) - 1, 0));
    if (value == newValue) return;
    value = newValue;
    ShowValue();
    onChange(value);
}

void Dropdown::ShowValue() {
    // Without options the caption is emptied; otherwise the value must be a valid index, which the
    // clamps in SetOptions and SetValue see to.
    Apply(options.empty() ? Option() : options[size_t(value)], captionText.get(), captionImage.get());
}

void Dropdown::ShowState(State state) {
    Selectable::ShowState(state);
    Follow(captionText ? Ref<Graphic>(captionText.get()) : Ref<Graphic>(), state);
    if (state == State::Disabled) Hide();
    // Hide returns early when no list is open, so the marks are brought up to date here too.
    ShowMarks();
}

void Dropdown::ShowMarks() {
    bool isLocked = state() == State::Disabled;
    SetShown(lockMark, isLocked);
    SetShown(openMark, isOpen());
    SetShown(closedMark, !isOpen() && !isLocked);
    if (auto* panel = dynamic_cast<Panel*>(targetGraphic.get()))
        panel->SetMark(Theme::FindColor(isOpen() ? "lamp" : "clear").value_or(Color::Clear()));
}

void Dropdown::Show() {
    if (isOpen() || !listTemplate || !itemText || options.empty() || !isInteractable()) return;
    SceneObject& over = Stage::Create("DropdownLayer", &Root(object()));
    over.GetOrAdd<LayoutRect>()->Stretch();
    auto canvas = over.Add<Canvas>();
    canvas->SetOwnSorting(true);
    canvas->SetSortingOrder(aboveAllPopups);
    // This plain graphic draws nothing, but it receives touches and is hit everywhere, which lets
    // the layer catch those beside the list.
    over.Add<Graphic>();
    layer = over.Add<DropdownLayer>();
    layer->owner = this;
    SceneObject& place = Stage::Create("Place", &over);
    place.GetOrAdd<LayoutRect>();
    list = MakeList(listTemplate->object(), place);
    // An overriding MakeList may return nothing; the layer already stands by then and must go
    // again.
    if (!list) return Hide();
    FillList(*list);
    Touches::Select(&over);
    ShowMarks();
}

void Dropdown::FillList(SceneObject& shown) {
    auto original = itemText->object().GetAbove<Toggle>();
    if (!original) throw Error("the item of a dropdown's list needs a Toggle");
    SceneObject& itemTemplate = TwinOf(original->object(), listTemplate->object(), shown);
    SceneObject& content = *itemTemplate.parent();
    // Hidden before the list is shown, the item template takes no place in a layout group. Its
    // copies start hidden as well, until ApplyItem has filled them.
    itemTemplate.SetActive(false);
    shown.SetActive(true);
    for (int i = 0; i < int(options.size()); ++i) {
        // An empty result of MakeItem keeps its slot, so that an index into items_ stays the index
        // of the option.
        items_.push_back(MakeItem(*itemTemplate.Get<Toggle>(), content));
        if (items_.back()) ApplyItem(*items_.back(), i);
    }
    // What lies around the items keeps its size.
    float around = shown.rect()->MeasuredSize().y - content.parent()->rect()->MeasuredSize().y;
    // If the list is 200 high and the part its content lies in 180, 20 lies around the items.
    // Content of 200 then asks for 220, and content of 400 is held at 300 when longestList is 300.
    layer->wantedHeight = std::min(content.rect()->Preferred(1) + around, longestList);
    layer->Place();
    auto scroll = shown.GetBelow<ScrollRect>();
    if (scroll && items_[size_t(value)]) scroll->ShowChild(*items_[size_t(value)]->object().rect());
}

void Dropdown::ApplyItem(Toggle& item, int index) {
    SceneObject& original = itemText->object().GetAbove<Toggle>()->object();
    auto twin = [&](const SceneObject& inside) -> SceneObject& { return TwinOf(inside, original, item.object()); };
    Apply(options[size_t(index)], twin(itemText->object()).Get<Text>().get(),
          itemImage ? twin(itemImage->object()).Get<Image>().get() : nullptr);
    item.object().name = options[size_t(index)].text;
    item.object().SetActive(true);
    item.SetOn(index == value);
    // Added after SetOn, so marking the present value cannot count as a choice. The toggle's new
    // state is ignored: touching the item that is already on also closes the list.
    item.onChange.Add(Bind(this, [this, index](bool) { Choose(index); }));
}

void Dropdown::Choose(int index) {
    // Closed first, so listeners of onChange find no open list and may set new options or open it
    // again.
    Hide();
    SetValue(index);
}

void Dropdown::Hide() {
    if (!isOpen()) return;
    // Emptying `layer` before anything is destroyed makes a nested call of Hide return at once,
    // and lets ShowMarks below see the list as closed.
    Ref<DropdownLayer> closing = std::exchange(layer, {});
    items_.clear();
    RemoveList(std::exchange(list, {}));
    DestroyObject(closing);
    ShowMarks();
}

Ref<SceneObject> Dropdown::MakeList(SceneObject& original, SceneObject& parent) {
    return &Stage::Clone(original, &parent);
}

Ref<Toggle> Dropdown::MakeItem(Toggle& original, SceneObject& parent) {
    return Stage::Clone(original.object(), &parent).Get<Toggle>();
}

void Dropdown::RemoveList(const Ref<SceneObject>& open) { DestroyObject(open); }

bool Dropdown::OnPointerClick(const Pointer&) {
    Show();
    return true;
}

bool Dropdown::OnKey(std::string_view key, bool control, bool shift) {
    if (!isInteractable() || (key != "Up" && key != "Down")) return Selectable::OnKey(key, control, shift);
    // Steps through the values without opening the list. At either end SetValue clamps back to the
    // same value and raises nothing, yet the key counts as used.
    SetValue(value + (key == "Down" ? 1 : -1));
    return true;
}
