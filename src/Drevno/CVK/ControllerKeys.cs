/*
 * Binds the generic key and list types to concrete controller types; the classes add no members,
 * so their behavior comes from the generic bases.
 */
using Vantor;

namespace Drevno.CVK;

public sealed class TriggerControllerCVK : CustomVariableKey<TriggerController>;

public sealed class Trigger2DControllerCVK : CustomVariableKey<Trigger2DController>;

public sealed class CollisionControllerCVK : CustomVariableKey<CollisionController>;

public sealed class TriggerControllerVBOList : VarListVBO<TriggerControllerCVK, TriggerController>;

public sealed class Trigger2DControllerVBOList : VarListVBO<Trigger2DControllerCVK, Trigger2DController>;
