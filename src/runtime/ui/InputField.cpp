/*
 * Turns touches, keys and typed text into an edited line with a caret, and shows it through linked
 * scene objects, each of which may be absent. The TextEdit holds letters, caret and selection; the
 * string is a copy for listeners and GetText. Changes to the text go through the TextEdit and then
 * Edited, which renews the copy, lifts the error and raises onChange. A mere caret move ends in
 * ShowCaret.
 */
#include "runtime/ui/InputField.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Utf.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Theme.h"

COMPONENT(InputField)

namespace {
constexpr double blink = 1.1;  // seconds; the caret shows in the first half
constexpr float caretWidth = 2, caretMore = 2;

bool IsDigit(char32_t c) { return c >= '0' && c <= '9'; }

// Letters of any script; signs, arrows and pictures are none.
bool IsLetter(char32_t c) {
    if (c < 0x80) return std::isalpha(int(c));
    if (c < 0xC0) return c == 0xAA || c == 0xB5 || c == 0xBA;
    if (c == 0xD7 || c == 0xF7) return false;
    return c < 0x2000 || (c >= 0x2C00 && c < 0x2E00) || (c >= 0x3040 && c < 0xD7B0) || (c >= 0xF900 && c < 0xFB50);
}

void SetShown(const Ref<Text>& text, bool shown) {
    if (text) text->object().SetActive(shown);
}

// Hangs a mark into the window that the text stands in.
void Put(LayoutRect& rect, const Box& box) {
    rect.SetAnchors({0, 0}, {0, 0});
    rect.SetOffsets(box.min, box.max);
}
}  // namespace

void InputField::OnCreated() {
    // Goes straight to the TextEdit: SetText would find the text unchanged and return without
    // filling it.
    edit.SetText(text);
    if (lockMark) lockMark->SetActive(false);
    SetError({});
    ShowText();
}

void InputField::SetText(std::string_view value) {
    // Cut before comparing: with a limit of 3, setting abcd over abc raises nothing.
    if (characterLimit > 0) value = Utf::Start(value, size_t(characterLimit));
    if (text == value) return;
    edit.SetText(value);
    Edited();
}

void InputField::SetPlaceholder(std::string_view value) {
    if (placeholder) placeholder->SetText(value);
}

void InputField::SetCharacterLimit(int value) {
    // A text already longer than the new limit stays; Insert then finds no room until enough is
    // deleted.
    characterLimit = value;
    ShowText();
}

void InputField::SetError(std::string_view sentence) {
    isWrong = !sentence.empty();
    if (message && isWrong) message->SetText(sentence);
    SetShown(message, isWrong);
    ShowEdge();
}

void InputField::Focus() {
    if (isInteractable()) Touches::Select(&object());
}

void InputField::Edited() {
    text = edit.Text();
    if (isWrong) SetError({});
    ShowText();
    onChange(text);
}

void InputField::ShowText() {
    if (!written) return;
    if (kind == Kind::Password) {
        std::string dots;
        // One dot per letter keeps positions in the shown text equal to those in the TextEdit,
        // which caret and pointer rely on.
        for (size_t i = 0; i < edit.length(); ++i) dots += "•";
        written->SetText(dots);
    } else {
        written->SetText(text);
    }
    SetShown(placeholder, edit.length() == 0);
    SetShown(counter, characterLimit > 0);
    if (counter && characterLimit > 0)
        counter->SetText(std::to_string(edit.length()) + " / " + std::to_string(characterLimit));
    ShowCaret();
}

void InputField::ShowEdge() {
    auto* panel = dynamic_cast<Panel*>(targetGraphic.get());
    if (!panel) return;
    const char* name = isWrong ? "clay" : focused ? "lamp" : "clear";
    panel->SetMark(Theme::FindColor(name).value_or(Color::Clear()));
}

void InputField::ShowState(State state) {
    Selectable::ShowState(state);
    Follow(written, state);
    if (lockMark) lockMark->SetActive(state == State::Disabled);
    if (state == State::Disabled && focused) Touches::Select({});
}

void InputField::ShowCaret() {
    // Starts the blinking anew, so the caret stays visible while it moves or the player types.
    blinkStart = Clock::UnscaledTime();
    if (caretMark) caretMark->object().SetActive(focused);
    if (selectionMark) selectionMark->object().SetActive(focused && edit.hasSelection());
    if (!focused || !written) return;
    KeepCaretInView();
    PlaceSelection();
}

// A text longer than its window slides along with the caret, and leaves no gap at its end.
void InputField::KeepCaretInView() {
    LayoutRect& place = written->rect();
    TextLayout& layout = written->Shown();
    float width = place.MeasuredSize().x, at = layout.CaretBefore(edit.caret()).min.x;
    float first = layout.CaretBefore(0).min.x, last = layout.CaretBefore(edit.length()).min.x;
    float shift = place.Position().x;
    if (last - first + caretWidth <= width) {
        shift = 0;
    } else {
        // The least shift that brings the caret inside. In a window 100 wide with the caret at 150
        // the range is -149 to -51, so a shift of 0 becomes -51 and the caret stands at 99.
        shift = std::clamp(shift, caretWidth / 2 - at, width - caretWidth / 2 - at);
        // If that text, starting at 0, then shrinks to 120, a shift of -51 would leave a gap
        // behind it; the lower bound, 100 - 1 - 120, pulls it to -21. The bounds are in order only
        // because the text is too wide here.
        shift = std::clamp(shift, width - caretWidth / 2 - last, caretWidth / 2 - first);
    }
    place.SetPosition({shift, place.Position().y});
}

void InputField::PlaceSelection() {
    TextLayout& layout = written->Shown();
    // The marks stand in the window, not in the text's rect, so they must be given its sliding.
    Vec2 shift{written->rect().Position().x, 0};
    auto before = [&](size_t letter) {
        Box box = layout.CaretBefore(letter);
        return Box{box.min + shift - Vec2(0, caretMore), box.max + shift + Vec2(0, caretMore)};
    };
    Box caret = before(edit.caret());
    caret.min.x -= caretWidth / 2;
    caret.max.x += caretWidth / 2;
    if (caretMark) Put(caretMark->rect(), caret);
    if (selectionMark) Put(selectionMark->rect(), {before(edit.selectionStart()).min, before(edit.selectionEnd()).max});
}

void InputField::OnFrame() {
    if (!focused || !caretMark) return;
    // At 0.3 seconds after the last move the caret shows, at 0.7 it is hidden, at 1.2 it shows
    // again.
    bool shows = std::fmod(Clock::UnscaledTime() - blinkStart, blink) < blink / 2;
    caretMark->SetColor(caretMark->GetColor().WithAlpha(shows ? 1 : 0));
}

size_t InputField::LetterAt(const Pointer& pointer) const {
    if (!written) return edit.length();
    const LayoutRect& place = written->rect();
    // ToLocal measures from the pivot; taking off the box's min makes it a distance from the lower
    // left corner, as the text layout needs.
    return written->Shown().CaretAt(place.ToLocal(pointer.position) - place.LocalBox().min);
}

bool InputField::OnPointerDown(const Pointer& pointer) {
    Selectable::OnPointerDown(pointer);
    if (!isInteractable()) return true;
    // Must come before MoveTo: OnSelected selects the whole text, and would undo the caret placed
    // under the pointer.
    Focus();
    edit.MoveTo(LetterAt(pointer), false);
    ShowCaret();
    return true;
}

void InputField::OnDrag(const Pointer& pointer) {
    edit.MoveTo(LetterAt(pointer), true);
    ShowCaret();
}

void InputField::OnSelected() {
    focused = true;
    edit.SelectAll();
    ShowEdge();
    ShowCaret();
}

void InputField::OnDeselected() {
    focused = false;
    ShowEdge();
    ShowCaret();
    onEndEdit(text);
}

bool InputField::Accepts(char32_t letter) const {
    if (letter < ' ' || letter == 0x7F) return false;
    if (kind == Kind::Number) return IsDigit(letter);
    if (kind == Kind::Name)
        return IsLetter(letter) || IsDigit(letter) ||
               std::u32string_view(U" -'._").find(letter) != std::u32string_view::npos;
    return true;
}

void InputField::Insert(std::string_view typed) {
    // Selected letters will be replaced, so they take no room: with a limit of 10 and 3 of 8
    // letters selected, 5 are kept and 5 more fit. A text over the limit gives 0 instead of
    // wrapping around.
    size_t kept = edit.length() - (edit.selectionEnd() - edit.selectionStart());
    size_t room = characterLimit > 0 ? size_t(std::max(characterLimit - int(kept), 0)) : std::string::npos;
    std::u32string letters;
    for (size_t at = 0; at < typed.size() && letters.size() < room;) {
        char32_t letter = Utf::Next(typed, at);
        if (letter == '\n' || letter == '\t') letter = ' ';
        if (Accepts(letter)) letters += letter;
    }
    if (letters.empty()) return;
    edit.Insert(letters);
    Edited();
}

bool InputField::OnText(std::string_view typed) {
    if (isInteractable()) Insert(typed);
    return true;
}

bool InputField::OnShortcut(std::string_view key) {
    // A password is shown as dots, so it must not get out through the clipboard either; pasting
    // still works.
    bool mayShow = kind != Kind::Password;
    if (key == "A") edit.SelectAll(), ShowCaret();
    if ((key == "C" || key == "X") && mayShow && edit.hasSelection()) Device::SetClipboard(edit.Selection());
    if (key == "X" && mayShow && edit.hasSelection() && edit.RemoveBefore()) Edited();
    if (key == "V") Insert(Device::Clipboard());
    return true;
}

// Without select, Left and Right first collapse a selection to its near end instead of stepping.
// The max keeps the unsigned position from wrapping: 5 becomes 4, 0 stays 0. False means the key
// moves nothing.
bool InputField::OnMove(std::string_view key, bool byWords, bool select) {
    size_t to = edit.caret();
    if (key == "Home" || key == "Up")
        to = 0;
    else if (key == "End" || key == "Down")
        to = edit.length();
    else if (byWords && (key == "Left" || key == "Right"))
        to = key == "Left" ? edit.WordBefore() : edit.WordAfter();
    else if (key == "Left")
        to = edit.hasSelection() && !select ? edit.selectionStart() : std::max<size_t>(to, 1) - 1;
    else if (key == "Right")
        to = edit.hasSelection() && !select ? edit.selectionEnd() : to + 1;
    else
        return false;
    edit.MoveTo(to, select);
    ShowCaret();
    return true;
}

bool InputField::OnKey(std::string_view key, bool control, bool shift) {
    if (key == "Tab" || key == "F11" || key.starts_with("Page")) return false;
    if (!isInteractable()) return true;
    // Asked before the shortcuts, or Control with an arrow would end in OnShortcut and not move by
    // words.
    if (OnMove(key, control, shift)) return true;
    if (key == "Backspace" && edit.RemoveBefore(control)) Edited();
    if (key == "Delete" && edit.RemoveAfter(control)) Edited();
    if (control) return OnShortcut(key);
    // Done before onSubmit is raised, so that what a listener selects there stays selected.
    if (key == "Return" || key == "Escape") Touches::Select({});
    if (key == "Escape") return false;  // it closes the popup around the field too
    if (key != "Return") return true;
    onSubmit(text);
    return onSubmit.wired() + onSubmit.added() > 0;  // else it is for the popup's main button
}
