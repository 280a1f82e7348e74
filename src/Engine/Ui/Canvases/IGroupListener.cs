namespace Tidemark.Engine;

/// <summary>Hears of each change of a group on the component's object or on a parent, except of the opacity: the component may now react, or react no more.</summary>
public interface IGroupListener
{
    void OnGroupChanged();
}
