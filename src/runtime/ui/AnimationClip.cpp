/*
 * Reads animation clips from XML and tells what a track is worth at a given time. The loader
 * registered here fetches the file, and the constructor turns its nodes into tracks and events.
 * Whatever it can't make sense of throws an Error, so no half-read clip is handed out. Track::At
 * then blends between the two keys around the time.
 */
#include "runtime/ui/AnimationClip.h"

#include <pugixml.hpp>

#include "runtime/asset/Assets.h"
#include "runtime/base/Error.h"
#include "runtime/object/FieldKinds.h"

namespace {
template <class T>
T ReadValue(const pugi::xml_node& node, const char* name, T value = {}) {
    // A missing attribute reads as empty text and leaves the default, so an event without "value"
    // gets 0.
    const char* text = node.attribute(name).value();
    if (*text && !FieldText::Read(value, text))
        throw Error("'" + std::string(text) + "' is no " + name + " for a " + node.name());
    return value;
}

// "1", "0 -16", "0 0 90", "lamp/0.5".
Vec4 ReadNumbers(std::string_view text, std::optional<Motion::Property> property) {
    float all = 0;
    Vec2 two{0};
    Vec3 three{0};
    Vec4 four{0};
    Color color;
    if (property == Motion::Property::Turn)
        return Motion::FromDegrees(FieldText::Read(all, text) ? Vec3(0, 0, all)
                                                              : (FieldText::Read(three, text), three));
    // One number fills all four parts, so "0.96" scales every axis alike. "0 -16" leaves the last
    // two at 0.
    if (FieldText::Read(all, text)) return Vec4(all);
    if (FieldText::Read(two, text)) return Vec4(two, 0, 0);
    if (FieldText::Read(three, text)) return Vec4(three, 0);
    if (FieldText::Read(four, text)) return four;
    if (FieldText::Read(color, text)) return {color.r, color.g, color.b, color.a};
    throw Error("'" + std::string(text) + "' is no value for a key");
}

AnimationClip::Track ReadTrack(const pugi::xml_node& node) {
    AnimationClip::Track track;
    std::string moves = node.attribute("moves").value();
    track.of = node.attribute("of").value();
    track.property = FromName<Motion::Property>(moves);
    // Only what is no property is split, at the first dot: "Glow.strength" gives the component
    // "Glow" and the field "strength".
    size_t dot = moves.find('.');
    if (!track.property && dot == moves.npos) throw Error("'" + moves + "' can't be moved");
    if (!track.property) {
        track.component = moves.substr(0, dot);
        track.field = moves.substr(dot + 1);
    }
    for (pugi::xml_node key : node.children("key")) {
        auto ease = FromName<Motion::Ease>(key.attribute("ease").as_string("Linear"));
        if (!ease) throw Error("there is no ease " + std::string(key.attribute("ease").value()));
        Vec4 value = ReadNumbers(key.attribute("value").value(), track.property);
        // Keys stay in the order of the file. They must be written with rising times, because At
        // stops at the first later one.
        track.keys.push_back({ReadValue<float>(key, "at"), value, *ease});
    }
    // At relies on this when it takes the first or last key without asking.
    if (track.keys.empty()) throw Error("a track needs keys");
    return track;
}

std::shared_ptr<void> LoadAnimation(std::string_view path) {
    auto xml = Assets::Read(std::string(path) + ".xml");
    return xml ? std::make_shared<AnimationClip>(*xml) : nullptr;
}
// The comma makes a value out of the call, so the loader is registered while static data is set
// up.
const bool registered = (Assets::RegisterLoader(typeid(AnimationClip), LoadAnimation), true);
}  // namespace

AnimationClip::AnimationClip(std::string_view xml) {
    pugi::xml_document document;
    auto parsed = document.load_buffer(xml.data(), xml.size());
    if (!parsed) throw Error(parsed.description());
    pugi::xml_node clip = document.document_element();
    length = ReadValue<float>(clip, "length");
    for (pugi::xml_node track : clip.children("track")) tracks.push_back(ReadTrack(track));
    for (pugi::xml_node event : clip.children("event"))
        events.push_back(
            {ReadValue<float>(event, "at"), event.attribute("calls").value(), ReadValue<int>(event, "value")});
}

// Before the first key its value holds, after the last one the last value. A key exactly at `time`
// counts as reached, so of two keys at the same time the later one wins.
Vec4 AnimationClip::Track::At(float time) const {
    size_t next = 0;
    while (next < keys.size() && keys[next].at <= time) ++next;
    if (next == 0) return keys.front().value;
    if (next == keys.size()) return keys.back().value;
    const Key &from = keys[next - 1], &to = keys[next];
    // `from` is at or before the time and `to` after it, so the divisor is above zero. Between
    // keys at 0 and 0.18, time 0.09 gives 0.5 before easing.
    float part = Motion::Eased(to.ease, (time - from.at) / (to.at - from.at));
    // A field has no property of its own and is blended the way a position is.
    return Motion::Between(property.value_or(Motion::Property::Position), from.value, to.value, part);
}
