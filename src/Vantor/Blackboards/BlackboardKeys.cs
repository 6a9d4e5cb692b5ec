/*
 * Declares the key type for variables that hold a blackboard.
 */
namespace Vantor;

public class IVariableBlackboardCVK : CustomVariableKey<IVariableBlackboard>;
