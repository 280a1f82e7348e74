namespace Tidemark.Engine;

/// <summary>Hears when a <see cref="Group"/> around the component has changed, except for its opacity.</summary>
public interface IGroupListener
{
    void OnGroupChanged();
}
