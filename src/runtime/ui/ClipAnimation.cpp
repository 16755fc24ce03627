/*
 * Plays an AnimationClip on an object and those below it. OnFrame moves the time on, Sample writes
 * each track's value into its target, and CallEvents calls the methods whose time has been passed.
 * Targets are looked up once, at the first Sample after a clip is set, and stand in the same order
 * as the tracks.
 */
#include "runtime/ui/ClipAnimation.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Graphic.h"

COMPONENT(ClipAnimation)

namespace {
// The field's kind picks how much of the value is used: 0.5 and above is true, 2.6 becomes the
// whole number 3. Kinds not listed are left untouched.
void Write(void* field, const FieldKind* kind, const Vec4& value) {
    if (kind == &KindOf<float>())
        *static_cast<float*>(field) = value.x;
    else if (kind == &KindOf<int>())
        *static_cast<int*>(field) = int(std::lround(value.x));
    else if (kind == &KindOf<bool>())
        *static_cast<bool*>(field) = value.x >= 0.5f;
    else if (kind == &KindOf<Vec2>())
        *static_cast<Vec2*>(field) = Vec2(value);
    else if (kind == &KindOf<Vec3>())
        *static_cast<Vec3*>(field) = Vec3(value);
    else if (kind == &KindOf<Color>())
        *static_cast<Color*>(field) = {value.x, value.y, value.z, value.w};
}
}  // namespace

void ClipAnimation::SetClip(Shared<AnimationClip> value) {
    clip = std::move(value);
    // Targets belong to the old clip's tracks; emptied, they are found anew by the next Sample.
    targets.clear();
    Rewind();
}

void ClipAnimation::OnShown() {
    if (!playsWhenShown) return;
    Rewind();
    Play();
    // Shows the clip's first values at once instead of waiting for a frame.
    Sample();
}

void ClipAnimation::Play() {
    if (!clip) return;
    // A clip that has run out starts over, while one stopped halfway goes on from there.
    if (time >= clip->length) Rewind();
    playing = true;
}

void ClipAnimation::Stop() { playing = false; }

void ClipAnimation::FindTargets() {
    for (const AnimationClip::Track& track : clip->tracks) {
        Target target{track.of.empty() ? Ref<SceneObject>(&object()) : object().Find(track.of), {}, nullptr};
        if (target.object && !track.property)
            for (auto& component : target.object->components())
                if (component->type().name == track.component) target.component = component.get();
        if (target.component) target.field = target.component->type().FindField(track.field);
        // A track that finds no object, property or field still gets an entry, with no object, so
        // that indexes match and Sample passes over it.
        if (!(track.property ? target.object && Motion::Has(*target.object, *track.property) : bool(target.field)))
            target.object = nullptr;
        targets.push_back(target);
    }
}

void ClipAnimation::Sample() {
    if (!clip) return;
    if (targets.size() != clip->tracks.size()) FindTargets();
    for (size_t i = 0; i < targets.size(); ++i) {
        const AnimationClip::Track& track = clip->tracks[i];
        Target& target = targets[i];
        if (!target.object) continue;
        if (track.property) {
            Motion::Set(*target.object, *track.property, track.At(time));
        } else if (target.component) {
            Write(target.field->In(target.component.get()), target.field->kind, track.At(time));
            // Write goes straight to the field, past any setter, so a graphic has to be told.
            if (auto* graphic = dynamic_cast<Graphic*>(target.component.get())) graphic->Redraw();
        }
    }
}

void ClipAnimation::CallEvents(float to) {
    // Events after `from` and up to `to` are called: going from 0.1 to 0.18 calls one at 0.18, and
    // the next frame doesn't repeat it. `heard` moves first, so a method that comes back here
    // doesn't hear them twice.
    float from = std::exchange(heard, to);
    for (size_t i = 0; clip && i < clip->events.size(); ++i) {
        if (clip->events[i].at <= from || clip->events[i].at > to) continue;
        // Copied because the method called may replace the clip or change its events. For the same
        // reason the loops ask for clip and sizes on every turn.
        const AnimationClip::Event event = clip->events[i];
        for (size_t c = 0; c < object().components().size(); ++c) {
            Component& component = *object().components()[c];
            const Method* method = component.type().FindMethod(event.calls);
            if (method && (!method->argument || method->argument == &KindOf<int>()))
                method->call(component, &event.value);
        }
    }
}

void ClipAnimation::OnFrame() {
    if (!playing || !clip) return;
    time += inRealTime ? Clock::UnscaledDelta() : Clock::Delta();
    // A clip of no length never loops, which also keeps fmod below from dividing by 0.
    bool ends = time >= clip->length, again = ends && loops && clip->length > 0;
    // Taken before the time is cut to the length. With length 1, going from 0.9 by 0.3 leaves 0.2,
    // where the next round begins.
    float over = time - clip->length;
    if (ends) {
        time = clip->length;
        // Settled before events are called, so that a method called at the end can start the clip
        // again.
        playing = again;
    }
    // When looping, the last values would be overwritten in this same frame, so only the events up
    // to the end are called.
    if (!again) Sample();
    CallEvents(time);
    if (!again) return;
    SetTime(0);
    time = std::fmod(over, clip->length);
    Sample();
    CallEvents(time);
}
