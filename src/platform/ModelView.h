#pragma once
#include "platform/ModelFile.h"
#include "platform/Visual.h"

class Model;

/// A skeletal model among the elements of a window. It stands on the middle of the lower edge.
class ModelView : public Visual {
public:
    void describe(ComponentType& type);

    Shared<ModelFile> source;
    /// Design pixels in one unit of the model.
    float unit = 150;

    /// Made from the source at its first use, so that a hidden window can ask it too.
    Model& model();

    void draw(DrawList& list) override;

private:
    Ref<Model> _model;
};
