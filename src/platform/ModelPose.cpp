/*
 * Computes where each bone stands. follow() starts every value at rest, lets the tracks overwrite
 * what they move, adds what is left of the pose before and passes the result to place(), which
 * works from carriers to carried bones. rest() must come first, as it sizes all the lists for the
 * file.
 */
#include "platform/ModelPose.h"

#include <numbers>

namespace {
constexpr float FadeSeconds = 0.14f;
constexpr float FullTurn = 2 * std::numbers::pi_v<float>;
// A swinging bone is a spring that comes back a little late and a little too far.
constexpr float Stiffness = 190, Damping = 8;
constexpr float WidestSwing = 0.9f;
// Caps the spring's step, as a long frame would make it overshoot more and more: after 0.2 seconds
// it still moves on by 0.04.
constexpr float LongestStep = 0.04f;
}  // namespace

void ModelPose::rest(const ModelFile& file) {
    _values.assign(file.bones.size() * BoneValues, 0);
    for (size_t i = 0; i < _values.size(); i += BoneValues) _values[i + 3] = _values[i + 4] = 1;
    _left.clear();
    _fading = 0;
    // The next follow() then neither fades nor swings, as there is no earlier pose to go on from.
    _moving = false;
    _places.assign(file.bones.size(), {});
    _turns.assign(file.bones.size(), 0);
    _swings.assign(file.bones.size(), {});
}

void ModelPose::follow(const ModelFile& file, const ModelTracks& tracks, float seconds, Vec2 moved) {
    if (tracks.all().empty()) return;
    const bool changed = _version != tracks.version();
    if (changed && _moving) {
        // These values include any fade still under way, so a change in the middle of one starts
        // from what was last seen.
        _left = _values;
        _fading = FadeSeconds;
    }
    for (size_t i = 0; i < _values.size(); i += BoneValues) {
        _values[i] = _values[i + 1] = _values[i + 2] = 0;
        _values[i + 3] = _values[i + 4] = 1;
    }
    for (const ModelTracks::Track& track : tracks.all()) {
        const float moment = track.now->moment();
        for (const auto& channel : track.now->animation()->channels) {
            _values[channel.value] = channel.curve.at(moment);
        }
    }
    if (changed && _moving) {
        for (size_t i = 0; i < _left.size(); ++i) _left[i] -= _values[i];
        // Only the turns: the shorter way round is taken, so a difference of 350 degrees fades as
        // -10.
        for (size_t i = 0; i < _left.size(); i += BoneValues) _left[i] = std::remainder(_left[i], FullTurn);
    }
    _version = tracks.version();
    // In the frame of the change no time is taken off, so the old pose shows once more in full and
    // nothing jumps.
    if (_fading > 0) fade(changed ? 0 : seconds);
    place(file, _moving ? std::min(seconds, LongestStep) : 0, moved);
    _moving = true;
}

void ModelPose::fade(float seconds) {
    _fading = std::max(0.0f, _fading - seconds);
    const float rest = _fading / FadeSeconds;
    // Eases in and out: with half the time left the share is 0.5, with a quarter left about 0.16.
    const float share = rest * rest * (3 - 2 * rest);
    for (size_t i = 0; i < _values.size(); ++i) _values[i] += _left[i] * share;
}

void ModelPose::place(const ModelFile& file, float seconds, Vec2 moved) {
    static constexpr Place Ground;
    for (size_t i = 0; i < file.bones.size(); ++i) {
        const ModelFile::Bone& bone = file.bones[i];
        const float* value = &_values[i * BoneValues];
        const Place& carrier = bone.parent < 0 ? Ground : _places[bone.parent];
        const float carrierTurn = bone.parent < 0 ? 0 : _turns[bone.parent];
        float turn = value[0];
        if (bone.swing > 0) {
            Swing& swing = _swings[i];
            const Vec2 joint = carrier * bone.joint;
            if (seconds > 0) {
                // Its end stays behind when the joint moves, and it keeps its direction when the carrier
                // turns.
                const Vec2 went = joint - swing.joint + moved;
                const Vec2 reach = carrier.right * bone.reach.x + carrier.up * bone.reach.y;
                // A step across the bone, divided by its length, is the angle by which its end
                // stays behind: 0.1 to the right under an upright bone of 0.5 gives 0.2, to the
                // left, times its swing.
                const float pulled = (went.x * reach.y - went.y * reach.x) * bone.swing;
                swing.angle += pulled - (carrierTurn - swing.carrierTurn) * bone.swing;
                // Speed first, then the angle from the new speed; the other order would feed
                // energy into the spring.
                swing.speed -= (swing.angle * Stiffness + swing.speed * Damping) * seconds;
                swing.angle = std::clamp(swing.angle + swing.speed * seconds, -WidestSwing, WidestSwing);
            }
            // Noted even when no time passes, so that the next step measures from here.
            swing.carrierTurn = carrierTurn;
            swing.joint = joint;
            turn += swing.angle;
        }
        _turns[i] = carrierTurn + turn;
        const float cos = turn == 0 ? 1 : std::cos(turn), sin = turn == 0 ? 0 : std::sin(turn);
        // Stretched along the drawing's own axes, turned about the joint, then moved.
        const Vec2 right{cos * value[3], sin * value[3]}, up{-sin * value[4], cos * value[4]};
        const Vec2 joint = bone.joint;
        // Chosen so that the joint lands on itself plus the bone's X and Y, whatever the turn and
        // stretch.
        const Vec2 origin = joint + Vec2{value[1], value[2]} - right * joint.x - up * joint.y;
        _places[i] = {carrier.right * right.x + carrier.up * right.y,
                      carrier.right * up.x + carrier.up * up.y, carrier * origin};
    }
}
