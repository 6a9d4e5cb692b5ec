namespace Vantor.Flowix;

/// <summary>Puts flow-graph controllers on a blackboard, where states find them by key.</summary>
public sealed class GraphControllerVBOList : VarListVBO<GraphControllerCVK, FlowGraphController>;
