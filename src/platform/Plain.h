#pragma once
#include "platform/Visual.h"

/// A rectangle of one colour.
class Plain : public Visual {
public:
    void draw(DrawList& list) override;
};
