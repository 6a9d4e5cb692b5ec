namespace Vantor;

public interface IActionKeyInvokable<T1>
{
    void Invoke(ActionKey<T1> key, T1 arg1);
}

public interface IActionKeyInvokable<T1, T2>
{
    void Invoke(ActionKey<T1, T2> key, T1 arg1, T2 arg2);
}

public interface IActionKeyInvokable<T1, T2, T3>
{
    void Invoke(ActionKey<T1, T2, T3> key, T1 arg1, T2 arg2, T3 arg3);
}

public interface IActionKeyInvokable<T1, T2, T3, T4>
{
    void Invoke(ActionKey<T1, T2, T3, T4> key, T1 arg1, T2 arg2, T3 arg3, T4 arg4);
}
