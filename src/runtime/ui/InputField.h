#pragma once
#include "runtime/ui/Selectable.h"
#include "runtime/ui/TextEdit.h"

class Text;

// A line that the player writes.
class InputField : public Selectable {
public:
    NESTED_ENUM(Kind, Any, Number, Name, Password)  // Name: letters, digits and what stands between them

    Event<std::string> onChange;
    Event<std::string> onSubmit;   // the Enter key
    Event<std::string> onEndEdit;  // the player has left it, whichever way

    const std::string& GetText() const { return text; }
    void SetText(std::string_view value);  // raises onChange when it changes
    void SetPlaceholder(std::string_view value);
    void SetCharacterLimit(int value);
    // Marks it as wrong and says why below it, until the text changes or the sentence is empty.
    void SetError(std::string_view sentence);
    bool isFocused() const { return focused; }
    void Focus();

    bool OnPointerDown(const Pointer& pointer) override;
    bool OnPointerClick(const Pointer&) override { return true; }
    bool OnBeginDrag(const Pointer&) override { return focused; }
    void OnDrag(const Pointer& pointer) override;
    void OnEndDrag(const Pointer& pointer) override { OnPointerUp(pointer); }
    void OnSelected() override;
    void OnDeselected() override;
    bool OnText(std::string_view typed) override;
    bool OnKey(std::string_view key, bool control, bool shift) override;

protected:
    void OnCreated() override;
    void OnFrame() override;
    void ShowState(State state) override;

private:
    bool Accepts(char32_t letter) const;
    void Insert(std::string_view typed);
    bool OnShortcut(std::string_view key);
    bool OnMove(std::string_view key, bool byWords, bool select);
    void Edited();
    void ShowText();
    void ShowCaret();
    void ShowEdge();
    void PlaceSelection();
    void KeepCaretInView();
    size_t LetterAt(const Pointer& pointer) const;

    std::string text;
    Kind kind = Kind::Any;
    int characterLimit = 0;  // 0: none
    Ref<Text> written, placeholder, message, counter;
    Ref<Graphic> caretMark, selectionMark;
    Ref<SceneObject> lockMark;  // shown while it can't be used

    TextEdit edit;
    bool focused = false, isWrong = false;
    double blinkStart = 0;

    FIELDS(Selectable, onChange, onSubmit, onEndEdit, text, kind, characterLimit, written, placeholder, message,
           counter, caretMark, selectionMark, lockMark)
};
