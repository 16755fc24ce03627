#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <variant>

#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

// The lines of a replay file: fields between commas, and the clip's number before them. ClipWriter and ClipReader have
// the same operations, so that one description of a clip serves both. What the file says is trusted in nothing: a field
// that is no number, or is none that the match could have written, throws an Error.
namespace Replay {
// A whole number that is nonsense beyond these.
template <class Number>
struct Within {
    Within(Number& value, int least, int most) : value(value), least(least), most(most) {}

    Number& value;
    int least, most;
};

class ClipWriter {
public:
    template <class... Fields>
    void Line(int order, const Fields&... fields) {
        Begin(order);
        Put(fields...);
        End();
    }
    void Begin(int order) { Field(order); }
    template <class... Fields>
    void Put(const Fields&... fields) {
        (Field(fields), ...);
    }
    void End() { text[size - 1] = '\n'; }
    std::string Take() {  // all that was written
        text.resize(size);
        return std::move(text);
    }

    // A record that may be missing; its fields follow on the same line.
    template <class Part>
    bool Has(const Part& part) {
        return bool(part);
    }
    template <class List>
    void Count(const List& list, size_t) {
        Field(int(list.size()));
    }
    // When, and which of the kinds that it can be.
    template <class Event>
    void TimeAndKind(const Event& event) {
        std::visit([&](const auto& timed) { Field(timed.replayTime); }, event);
        Field(int(event.index()));
    }

private:
    void Field(int value);
    void Field(bool value) { Field(int(value)); }
    void Field(float value) { Real(value, 7); }
    void Field(double value) { Real(value, 15); }
    void Field(Vec2 value) { Put(value.x, value.y); }
    void Field(Vec3 value) { Put(value.x, value.y, value.z); }
    template <NamedEnum E>
    void Field(E value) {
        Field(int(value));
    }
    template <class Number>
    void Field(const Within<Number>& field) {
        Field(field.value);
    }
    void Real(double value, int digits);

    // A play has some 1,600 fields, so each is written right where it belongs.
    static constexpr size_t longestField = 40;  // with its comma
    char* Room() {
        if (text.size() - size < longestField) text.resize(text.size() + 8192);
        return text.data() + size;
    }
    void Close(char* end) {
        *end = ',';
        size = size_t(end - text.data()) + 1;
    }

    std::string text;  // and room for more
    size_t size = 0;
};

class ClipReader {
public:
    explicit ClipReader(std::string_view text) : rest(text) {}
    bool isAtEnd() const { return rest.empty(); }
    size_t position() const { return size - rest.size(); }  // of the next line

    template <class... Fields>
    void Line(int order, Fields&&... fields) {
        Begin(order);
        Put(fields...);
    }
    void Begin(int order);
    int BeginAny();  // answers the number of the clip
    template <class... Fields>
    void Put(Fields&&... fields) {
        (Field(fields), ...);
    }
    void End() {}

    template <class Part>
    bool Has(Part& part) {
        if (hasMore) part.emplace();
        return hasMore;
    }
    template <class List>
    void Count(List& list, size_t most) {
        list.resize(size_t(Whole(0, int(most))));
    }
    template <class Event>
    void TimeAndKind(Event& event) {
        double time = 0;
        Field(time);
        event = Make<Event>(size_t(Whole(0, int(std::variant_size_v<Event>) - 1)));
        std::visit([&](auto& timed) { timed.replayTime = time; }, event);
    }
    std::string_view Text();

private:
    int64_t Whole(int64_t least, int64_t most);
    double Real(double most);

    void Field(int& value) { value = int(Whole(-1, INT32_MAX)); }
    void Field(bool& value) { value = Whole(INT32_MIN, INT32_MAX) > 0; }
    void Field(float& value) { value = float(Real(farthest)); }
    void Field(double& value);
    void Field(Vec2& value) { Put(value.x, value.y); }
    void Field(Vec3& value) { Put(value.x, value.y, value.z); }
    template <NamedEnum E>
    void Field(E& value) {
        value = E(Whole(-1, INT32_MAX));
        if (NameOf(value).empty()) Refuse("is no " + InfoOf<E>().name);
    }
    template <class Number>
    void Field(const Within<Number>& field) {
        field.value = Number(Whole(field.least, field.most));
    }

    template <class Event, size_t... index>
    static Event Make(size_t kind, std::index_sequence<index...>) {
        Event event;
        ((index == kind ? void(event.template emplace<index>()) : void()), ...);
        return event;
    }
    template <class Event>
    static Event Make(size_t kind) {
        return Make<Event>(kind, std::make_index_sequence<std::variant_size_v<Event>>());
    }
    [[noreturn]] void Refuse(const std::string& fault) const;

    static constexpr double farthest = 1e9;  // of any place, speed or force
    std::string_view rest, line, field;
    size_t size = rest.size();
    int lineNumber = 0;
    bool hasMore = false;
};
}  // namespace Replay
