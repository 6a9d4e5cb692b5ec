namespace Vantor;

/// <summary>Marks an attribute that draws the whole field.</summary>
public interface IFullPropertyDrawer;

public interface IPropertyDisabler;

public interface IPropertyConstrainer;

public interface IAdditiveDrawer;

public interface IAfterFieldAdditiveDrawer : IAdditiveDrawer;
