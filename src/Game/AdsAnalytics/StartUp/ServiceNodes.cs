using Vantor.Flowix;

namespace Game;

/// <summary>Starts the attribution service with the Android token.</summary>
[GraphInfo("Initialize Attribo", "Vantor/SDK")]
public sealed class InitializeAttriboNode : InOutFlowNode
{
    private ValueInput<string> _androidToken;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        AddValueInput<string>("IOS App Token");
        _androidToken = AddValueInput<string>("Android App Token");
    }

    protected override void In(FlowContext flow)
    {
        Attribo.Start(Attribo.DefaultSettings(_androidToken.Value ?? ""));
        _out.Call(flow);
    }
}

/// <summary>Starts the social network service and continues without waiting for it.</summary>
[GraphInfo("Initialize Socialnet", "Vantor/SDK")]
public sealed class InitializeSocialnetNode : InOutFlowNode
{
    protected override void In(FlowContext flow)
    {
        Socialnet.Start();
        _out.Call(flow);
    }
}

/// <summary>Starts the game analytics; the two inputs matter only on an iPhone.</summary>
[GraphInfo("Initialize Metricon", "Vantor/SDK")]
public sealed class InitializeMetriconNode : InOutFlowNode
{
    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        AddValueInput<ITrackingListener>("ATT Listener");
        AddValueInput<bool>("Enabled on IOS");
    }

    protected override void In(FlowContext flow)
    {
        Services.Analytics.Initialize();
        _out.Call(flow);
    }
}

/// <summary>The publisher's kit needs no initialization on this platform.</summary>
[GraphInfo("Initialize TamskKit", "Vantor/SDK")]
public sealed class InitializeTamskKitIfNot : InOutFlowNode
{
    protected override void In(FlowContext flow) => _out.Call(flow);
}

/// <summary>The publisher's kit is always ready on this platform.</summary>
[GraphInfo("Wait TamskKit Initialized", "Vantor/SDK")]
public sealed class WaitTamskKitInitialized : FlowNode
{
    protected override void RegisterPorts()
    {
        var initialized = AddFlowOutput("Out Initialized");
        AddFlowInput("In", _ => initialized.Call());
    }
}

/// <summary>Starts the backend service and continues once its check has ended.</summary>
[GraphInfo("Initialize Skybase", "Vantor/SDK")]
public sealed class SkybaseInitializeNode : FlowNode
{
    private FlowOutput _outSuccessfulDependencies;
    private FlowOutput _outFailedDependencies;
    private FlowOutput _outAlways;

    protected override void RegisterPorts()
    {
        _outSuccessfulDependencies = AddFlowOutput("Out Successful Dependencies");
        _outFailedDependencies = AddFlowOutput("Out Failed Dependencies");
        _outAlways = AddFlowOutput("Out Always");
        AddFlowInput("In", flow => Services.Backend.Initialize(status => Continue(status, flow)));
    }

    private void Continue(ServiceStatus status, FlowContext flow)
    {
        (InitializeSkybase.CheckAvailable(status) ? _outSuccessfulDependencies : _outFailedDependencies).Call(flow);
        _outAlways.Call(flow);
    }
}
