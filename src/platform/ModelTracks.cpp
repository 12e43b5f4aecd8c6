/*
 * Runs the animations of a model on numbered tracks and reports the events they pass. play()
 * replaces what a track shows and drops its queue, while queue() appends a run whose start is
 * measured in the time of the run before it. advance() moves the clocks, hands over to waiting
 * runs and collects event names. A run without an animation is returned to the caller but never
 * put on a track, so advance() can use the animation unchecked.
 */
#include "platform/ModelTracks.h"

#include "platform/Log.h"

float PlayedAnimation::moment() const {
    return _loop ? std::fmod(_time, duration) : std::min(_time, duration);
}

Shared<PlayedAnimation> ModelTracks::find(const ModelFile& file, std::string_view name, bool loop) {
    Shared<PlayedAnimation> found = New;
    found->name = name;
    found->_loop = loop;
    found->_animation = file.animation(name);
    if (found->_animation) {
        found->duration = found->_animation->duration;
    } else {
        logError("the model has no animation " + std::string(name));
    }
    return found;
}

Shared<PlayedAnimation> ModelTracks::play(const ModelFile& file, int number, std::string_view name,
                                          bool loop) {
    const Shared<PlayedAnimation> played = find(file, name, loop);
    if (!played->_animation) return played;
    Track& on = track(number);
    on.now = played;
    on.waiting.clear();
    ++_version;
    return played;
}

Shared<PlayedAnimation> ModelTracks::queue(const ModelFile& file, int number, std::string_view name,
                                           bool loop, float delay) {
    const Shared<PlayedAnimation> running = current(number);
    // On an idle track the run starts at once, and the delay is not used.
    if (!running) return play(file, number, name, loop);
    const Shared<PlayedAnimation> played = find(file, name, loop);
    if (!played->_animation) return played;
    Track& on = track(number);
    const PlayedAnimation& before = on.waiting.empty() ? *running : *on.waiting.back();
    // A loop is left at the end of the round it is in. With a duration of 2 and a time of 5, two
    // rounds are over, so the next run starts at 6.
    const float rounds = before._loop ? std::floor(before._time / before.duration) : 0;
    played->_startsAt = delay > 0 ? delay : before.duration * (rounds + 1);
    on.waiting.push_back(played);
    return played;
}

Shared<PlayedAnimation> ModelTracks::current(int number) const {
    for (const Track& track : _tracks) {
        if (track.number == number) return track.now;
    }
    return nullptr;
}

ModelTracks::Track& ModelTracks::track(int number) {
    // Inserting before the first higher number keeps the tracks sorted.
    auto place = _tracks.begin();
    while (place != _tracks.end() && place->number < number) ++place;
    if (place == _tracks.end() || place->number != number) place = _tracks.insert(place, {number, {}, {}});
    return *place;
}

void ModelTracks::advance(float seconds, std::vector<const std::string*>& events) {
    for (Track& track : _tracks) {
        track.now->_time += seconds * std::max(0.0f, track.now->speed);
        const auto tellEvents = [&](PlayedAnimation& played, float until) {
            for (const auto& event : played._animation->events) {
                // In a loop the event comes back with every round.
                const float round = played._loop ? played.duration : 1e9f;
                // Counts how often the event was passed by each moment, and tells it if the count
                // grew. In a loop of 2 with an event at 0.5, going from 2.4 to 2.6 raises the
                // floor from 0 to 1.
                if (std::floor((until - event.time) / round) >
                    std::floor((played._met - event.time) / round)) {
                    events.push_back(&event.name);
                }
            }
            played._met = until;
        };
        while (!track.waiting.empty() && track.now->_time >= track.waiting.front()->_startsAt) {
            const Shared<PlayedAnimation> next = track.waiting.front();
            track.waiting.erase(track.waiting.begin());
            // The outgoing run tells its events only up to the handover, not up to its own later
            // time.
            tellEvents(*track.now, next->_startsAt);
            const float speed = std::max(track.now->speed, 1e-3f);
            // The overshoot is turned into seconds and then into the new run's pace. An overshoot
            // of 0.4 at speed 2 is 0.2 seconds, which is 0.1 at speed 0.5.
            next->_time = (track.now->_time - next->_startsAt) / speed * next->speed;
            track.now = next;
            ++_version;
        }
        tellEvents(*track.now, track.now->_time);
    }
}
