namespace Vantor;

public sealed class SeekerCVK : CustomVariableKey<Seeker>;
