/*
 * Describes the bundle's record types, so that TryReadRecord can fill them.
 */
#include "content/bundles/BundleRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(MaterialRecord, ModelRecord, ModelData, SkinData, VfxData, AnimationRecord, BundleData)
