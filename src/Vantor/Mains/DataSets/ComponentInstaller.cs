/*
 * Base for components that install something on a given main.
 */
namespace Vantor;

public abstract class ComponentInstaller : Component
{
    public abstract void Install(IMainBehaviour main);
}
