#pragma once

#include "engine/objects/Template.h"

/// The race courses. The root of each carries its MapConfiguration.
namespace Trovenna::CourseScenery {

/// None for a course that there is no scenery of.
engine::Template TemplateOf(const QString& key);

}  // namespace Trovenna::CourseScenery
