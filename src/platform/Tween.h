#pragma once
#include "platform/Geometry.h"

class Element;
class SceneObject;

// Motions that go on by themselves, on game time, until they stand exactly on their end. They also run
// while the object is hidden, and end with it. A new one replaces the one of the same kind.

/// Slides an element to an x as seen from its anchors, on the way on whole pixels only if wanted.
void moveX(Element& element, float x, float seconds, bool wholePixels = false);
/// One arc to a local position.
void jump(SceneObject& object, Vec3 target, float height, float seconds);
/// Turns evenly about the view axis, so many degrees in each turn; 0 turns never end.
void spin(SceneObject& object, float degrees, float seconds, int turns);
/// Everything stays where it is. For objects that go back into a pool.
void stopTweens(SceneObject& object);
