using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Tidemark.Game;

/// <summary>The way to one member of a record. One that is never null keeps what a new record has, whatever a damaged save says.</summary>
internal sealed class SavedMember(MemberInfo member) : ReflectionValueProvider(member), IValueProvider
{
    private readonly MemberInfo _member = member;

    void IValueProvider.SetValue(object target, object? value)
    {
        if (value is not null || GetValue(target) is not null && MayBeNull())
            SetValue(target, value);
    }

    private bool MayBeNull()
    {
        var context = new NullabilityInfoContext();
        return (_member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)_member)).ReadState != NullabilityState.NotNull;
    }
}
