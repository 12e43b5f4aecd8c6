#pragma once
#include "platform/Component.h"

/// Lets an event of a template remove the object that carries this.
class Destroy : public Component {
public:
    void describe(ComponentType& type);
    void DestroyThis();
};
